namespace Murvel.Client.Sound;

/// <summary>The controller of a character that can hear water.</summary>
public interface IWaterListener
{
    // Awaits GameCharacterController: implements this.
    CharacterAmbientSound AmbientSound { get; }
}
