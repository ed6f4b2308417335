using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>One ball thrown at one creature.</summary>
/// <param name="Target">The creature.</param>
/// <param name="Player">Who throws.</param>
/// <param name="MaxStepCount">How many chances the animation shows before the outcome.</param>
/// <param name="BallCatchPower">The ball's own power.</param>
/// <param name="DiceStackId">The ball's item id.</param>
/// <param name="Tries">How often the creature has escaped before.</param>
public readonly record struct CatchContext(
    CharacterModel Target, Player Player, int MaxStepCount, float BallCatchPower, string DiceStackId, int Tries);
