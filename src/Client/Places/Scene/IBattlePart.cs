using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>A part of a location's scene.</summary>
public interface IBattlePart : IPart<BattleController>
{
    /// <summary>Whether it is disposed while the characters still stand. The others outlast them and the location.</summary>
    bool EndsBeforeCharacters => false;

    /// <param name="dt">Seconds of the simulation, which stands still until the player can play.</param>
    void EngineBasedUpdate(double dt) { }
}
