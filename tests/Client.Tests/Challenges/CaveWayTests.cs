/*
 * Checks that the mine can be walked through and that its vault keeps its seal. One test visits
 * eight mines and fails only after the last, so that one run tells of each blocked way; the other
 * beats the guards and unlocks the vault.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Challenges;

public sealed class CaveWayTests
{
    /// <summary>The mine is dug anew for each visit, and its doors are narrow.</summary>
    [Fact]
    public void AWayLeadsFromTheMouthToTheVaultInEveryMine()
    {
        using var play = PlaySession.AtHome();
        var faults = new List<string>();
        for (var visit = 0; visit < 8; visit++)
        {
            play.Travel("foothill_to_cave").Character.Immortal.SetImmortalBehavior(true);
            var vault = play.Place.LootObjects.GetValues().Single(static chest => chest.Description.Id.EndsWith("cave_vault")).Position;
            var paths = play.Game.PathfindingManager;
            // The last point of the way to the spot on the mesh by the vault. A blocked way ends
            // short of it.
            var end = paths.CalculatePathNoAllocExpensive(play.Character.Position, paths.SnapOnNavMesh(vault))[^1];
            if (!end.IsInRangeXZ(vault, 3))
            {
                faults.Add($"Mine {visit}: the way from {play.Character.Position} to {vault} ends at {end}.");
                play.PutAt(end).Pass(1).Picture($"cave_blocked_{visit}");
            }

            // Leaves the mine and lets time go by before the next visit.
            play.Travel("field_to_arena").Skip(601);
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void TheVaultStaysSealedUntilItsGuardsAreBeaten()
    {
        using var play = PlaySession.AtHome().Travel("foothill_to_cave");
        play.Character.Immortal.SetImmortalBehavior(true);
        var vault = play.Nearest<LocationChestController>(static chest => chest.UseTargetId.EndsWith("cave_vault"));
        // The key is tried while the guards live, to show that it doesn't open a sealed vault.
        play.StandAt(vault).Pass(4).Press(Key.E).Pass(0.6).Picture("vault_sealed");
        Assert.True(vault.LootModel.Sealed);

        // The guards are copied to a list first, since their deaths may change the dictionary.
        foreach (var guard in play.Battle.Characters.Keys.Where(one => one.AvatarId.Contains("_machine_")).ToList())
            guard.HitOverTime(new HitParams { Damage = 100_000 }, play.Character);
        play.Until(() => !vault.LootModel.Sealed, 8).StandAt(vault).Pass(0.5).Press(Key.E).Until(() => vault.IsUnlocked, 8);
    }
}
