namespace Murvel.Client.Sound;

/// <summary>The controller of a character that can hear water.</summary>
public interface IWaterListener
{
    CharacterAmbientSound AmbientSound { get; }
}
