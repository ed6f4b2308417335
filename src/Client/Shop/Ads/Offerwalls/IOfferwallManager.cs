namespace Murvel.Client.Shop;

/// <summary>Opens a catalogue of others' tasks, for which the player earns gifts in the game.</summary>
public interface IOfferwallManager
{
    bool IsAvailable();

    /// <param name="onSuccess">Called once the server has granted a reward.</param>
    void Show(string placementId, Action onSuccess);

    void Dispose()
    {
    }
}
