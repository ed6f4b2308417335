/*
 * Asks the invasion's statistics about the given character, but only while Context.IsInvaded
 * holds; otherwise the condition is false.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The invader can carry more.</summary>
public sealed class BrkIsBanditInvasionAttackerCanSteal : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        Context.IsInvaded && Context.Player.Invasion.StatisticsModel.CanSteal(character);
}
