namespace Murvel.Client.Interface;

/// <summary>The names are those of the mixer's standard groups.</summary>
public enum SoundType
{
    Default,
    Music,
    Ambient,
}
