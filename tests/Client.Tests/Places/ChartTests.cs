/*
 * Follows a chart from scraps to the buried case it leads to, and then does the same with a second
 * chart. Read does the part in the backpack, and BuriedCase picks out the one buried case in the
 * scene. The second round shows that a new chart leads to another place and that no second trophy
 * is given.
 */
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class ChartTests
{
    private const string Scrap = "mur_chart_scrap_1";
    private const string Chart = "mur_chart_1";
    private const string Trophy = "mur_trophy_1";
    private const string Spyglass = "mur_tools_spyglass_1";

    [Fact]
    public void EachChartLeadsToACaseOfItsOwnThatOpensOnceForWhoeverHasItAlong()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.Bag.ClearCells();
            test.Give(Scrap, 8);
        });
        play.Character.Immortal.SetImmortalBehavior(true);
        Read(play).Travel("home_to_field").Pass(1);
        var buried = BuriedCase(play);
        var place = buried.Transform.Position;

        // The case stays in the scene without the chart, but it must not open for a character who
        // does not carry one.
        play.Bag.RemoveStackAmount(Chart, 1);
        play.StandAt(buried).Press(Key.E).Pass(4);
        Assert.False(buried.IsUnlocked);

        play.Bag.Add(play.NewStack(Chart));
        play.StandAt(buried).Picture("chart_cross").Press(Key.E).Until(() => play.Shows("entered as lost"), 9).Picture("chart_found");
        Assert.Equal(0, play.Carried(Chart));
        Assert.Contains(play.Bag.Cells, static cell => cell.Stack?.Id.StartsWith("mur_egg_", StringComparison.Ordinal) == true);
        Assert.Equal(1, play.Carried(Trophy));
        // The opened case has to be gone, also for BuriedCase below: with two in the scene, Single
        // would throw.
        Assert.DoesNotContain(play.All<LocationChestController>(), IsBuriedCase);

        Read(play).Pass(1);
        buried = BuriedCase(play);
        Assert.False(buried.Transform.Position.IsInRangeXZ(place, 15));
        play.StandAt(buried).Press(Key.E).Until(() => play.Carried(Spyglass) == 1, 9);
        Assert.Equal(1, play.Carried(Trophy));
    }

    private static PlaySession Read(PlaySession play)
    {
        // The bag holds scraps but no chart at first; using the scraps yields the chart that is
        // used next, so the order matters.
        play.OpenBackpack().UseFromBag(Scrap).Pass(0.5).UseFromBag(Chart).Pass(0.5).Picture("chart_read").Press(Key.E).Pass(0.5);
        // However many windows are open, they are closed from the top down, since the callers go
        // on to walk and press keys in the scene.
        while (play.TopWindow is not null)
            play.Press(Key.Escape).Pass(0.5);
        return play;
    }

    private static LocationChestController BuriedCase(PlaySession play) => play.All<LocationChestController>().Single(IsBuriedCase);

    private static bool IsBuriedCase(LocationChestController chest) => chest.UseTargetId.StartsWith("mur_loot_object_buried_", StringComparison.Ordinal);
}
