/*
 * Opens the stats dialog in a mid-game session and checks two things: that amounts shrink briefly
 * when gear is taken off, and that the header shows the player's level beside the story's.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Characters;

public class StatPanelTests
{
    [Fact]
    public void AStatShrinksForAMomentWhenGearComesOff()
    {
        using var play = PlaySession.InMidGame();
        play.Open(new StatsDialogContext(StatsDialog.Id)).Window<StatsDialog>();
        // The last text under each panel is taken as its amount. The list is kept, so the same
        // texts are measured before, during and after the change.
        var amounts = play.All<StatPanelController>().ConvertAll(static panel => panel.Owner.Down<Text>()[^1]);
        Assert.All(amounts, static amount => Assert.Equal(1, amount.Transform.LocalScale.X));

        play.Character.EquipCells.Unequip(play.Character.Equip.Cells.First(static cell => cell.Tag == "chest"));
        play.Frames(3);
        // One shrunken amount is enough, as a piece of gear need not affect every stat; afterwards
        // all must be back at full size.
        Assert.Contains(amounts, static amount => amount.Transform.LocalScale.X < 0.95f);
        play.Pass(0.5);
        Assert.All(amounts, static amount => Assert.Equal(1, amount.Transform.LocalScale.X, 0.001));
    }

    [Fact]
    public void TheHeaderTellsHowFarTheStoryLetsThePlayerRise()
    {
        using var play = PlaySession.InMidGame();
        var window = play.Open(new StatsDialogContext(StatsDialog.Id)).Window<StatsDialog>();
        var numbers = window.Owner.Down<PlayerExperienceController>()[0].Owner.Down<Text>().ConvertAll(static text => text.Value);
        Assert.Contains($"{play.Player.Level}", numbers);
        Assert.Contains($"{play.World.BattlepassSystem.BattlepassStory.BattlepassModel.Level}", numbers);
    }
}
