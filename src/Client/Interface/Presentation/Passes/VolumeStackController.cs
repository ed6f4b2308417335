namespace Murvel.Client.Interface;

/// <summary>A volume that was asked for, until it is removed.</summary>
public sealed class VolumeStackController(string id, Volume volume)
{
    public string Id => id;

    /// <summary>Null once it is removed.</summary>
    public Volume? Volume { get; private set; } = volume;

    /// <summary>It is on its way out.</summary>
    public bool InFadeState { get; set; }

    public void Dispose()
    {
        Volume?.Owner.Destroy();
        Volume = null;
    }
}
