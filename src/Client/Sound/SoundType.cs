namespace Murvel.Client.Sound;

/// <summary>The names are those of the mixer's standard groups.</summary>
public enum SoundType
{
    Default,
    Music,
    Ambient,
}
