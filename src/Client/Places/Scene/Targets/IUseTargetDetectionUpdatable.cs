namespace Murvel.Client.Places;

/// <summary>A use target that reacts to the player being near.</summary>
public interface IUseTargetDetectionUpdatable
{
    /// <param name="start">The player has just come near.</param>
    /// <param name="detach">The player has left.</param>
    /// <returns>Whether it wants to be called at the next tick too.</returns>
    bool ProcessUseContact(bool start, bool detach);
}
