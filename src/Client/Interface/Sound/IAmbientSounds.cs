namespace Murvel.Client.Interface;

/// <summary>The ambient tracks of a place, by their ids; empty for silence.</summary>
public interface IAmbientSounds
{
    string IndoorsAmbientSound { get; }

    string DayAmbientSound { get; }

    string NightAmbientSound { get; }
}
