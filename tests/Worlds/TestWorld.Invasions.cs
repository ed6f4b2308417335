/*
 * Drives an invasion straight to its attack, creating the band of the current difficulty at one
 * spawn point and registering each member with the invasion. The attackers aren't put on the stage
 * here, so TickCharacters reaches them only after the caller passes them to Stage.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Selection;

namespace Murvel.Worlds;

/// <content>What the home scene does in an invasion.</content>
public sealed partial class TestWorld
{
    /// <summary>Fills the fury, skips the countdown and lets the band appear. The player must be at home.</summary>
    public List<CharacterModel> StartInvasionAttack()
    {
        var (invasion, home) = (Player.Invasion, Location);
        invasion.TutorialSetMaxFury();
        invasion.TrySkipPreparationAndStartAttack();
        // Spawn points are looked up only once the attack has really begun; failing either check
        // throws before any attacker exists.
        if (!invasion.IsUnderAttack || !home.TryGetLocationPointSetRand(invasion.Description.SpawnPointsLocationSetGroup, out var points))
            throw new InvalidOperationException("No invasion can start here.");

        var position = World.Random.Choice(points);
        List<CharacterModel> attackers = [];
        foreach (var member in invasion.GetCurrentDifficulty().Attackers)
        {
            // A null character ends the call by exception, with the earlier members already
            // created and registered.
            var attacker = home.CreateCharacter(new CharacterSettingsProvider
            {
                World = World,
                Location = home,
                AvatarContainer = member.AvatarContainer,
                InitialPositionEnabled = true,
                Position = position,
                RandomizeFluctsByPetRandom = true,
                IsInvasionAttacker = true,
            }) ?? throw new InvalidOperationException($"{member.AvatarContainer.Id} has no attacker for this player.");
            invasion.RegisterAttacker(attacker, member.MaxStealStacks);
            attackers.Add(attacker);
        }

        // The average needs the whole band, so it waits for the loop to end.
        invasion.StatisticsModel.SetAttackersAverageLevel(attackers.Sum(attacker => attacker.Level) / attackers.Count);
        invasion.StealModel.CreateState(home);
        return attackers;
    }
}
