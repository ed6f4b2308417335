namespace Murvel.Client.Interface;

/// <summary>The controller of a character that can hear water.</summary>
public interface IWaterListener
{
    CharacterAmbientSound AmbientSound { get; }
}
