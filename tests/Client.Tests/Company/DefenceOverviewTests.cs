/*
 * Founds a clan, puts buildings on its grounds and opens the defence overview with a key. Clicking
 * the watchtower's card must bring the camera to that building, and Escape must close the view and
 * bring the camera back to where it stood. It is one chain in one session, so each step starts
 * from the state the last one left.
 */
using System.Numerics;
using Murvel.Client.Company;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Platform.Input;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Tests.Company;

public sealed class DefenceOverviewTests
{
    [Fact]
    public void TheCameraGoesToThePostThatIsChosenAndBackToThePlayer()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        string[] kinds = ["hq", "watchtower", "power_plant"];
        // The first building gets the index "1", the others b1 and b2. Their places step by 12 and
        // 6, giving (14, 18), (26, 24) and (38, 30), so that being near one post can't pass for
        // being near another.
        var states = kinds.Select((kind, at) => new BuildingState { Index = at == 0 ? "1" : $"b{at}", Id = $"clan_{kind}_2", X = 14 + 12 * at, Y = 18 + 6 * at });
        new ClanBuilderMerger(play.ClanGrounds!, play.World).MergeServerState(new() { Buildings = states.ToDictionary(static state => state.Index!) });
        play.Travel("home_to_clan");
        var (view, camera) = (play.Battle.DefenceOverviewController, play.Battle.CameraSystemController);
        var start = camera.Transform.Position;

        play.Press(Key.U).Pass(1).Picture("posts");
        Assert.Equal((true, BattleUiState.DefenceOverview), (view.IsActive, play.Battle.BattleUiController.State));
        Assert.True(play.Shows("0 of 1"));

        var tower = play.ClanBuilding("watchtower");
        var card = play.All<DefenceOverviewUiPanelController>().First(panel => panel.Building == tower);
        play.Click(card.Owner).Pass(3).Picture("posts chosen");
        var post = play.Battle.FindBuildingView(tower)!.Transform.Position;
        // Height is left out, as only the place over the ground counts here.
        Assert.InRange(Vector2.Distance(new(camera.Transform.Position.X, camera.Transform.Position.Z), new(post.X, post.Z)), 0, 5);

        play.Press(Key.Escape).Pass(3).Picture("posts left");
        Assert.False(view.IsActive);
        Assert.InRange(Vector3.Distance(camera.Transform.Position, start), 0, 2);
    }
}
