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
            var end = paths.CalculatePathNoAllocExpensive(play.Character.Position, paths.SnapOnNavMesh(vault))[^1];
            if (!end.IsInRangeXZ(vault, 3))
            {
                faults.Add($"Mine {visit}: the way from {play.Character.Position} to {vault} ends at {end}.");
                play.PutAt(end).Pass(1).Picture($"cave_blocked_{visit}");
            }

            play.Travel("field_to_arena").Skip(601);
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
