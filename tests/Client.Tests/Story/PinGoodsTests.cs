/*
 * Takes the quest mur_quest_story_t1_voltaskden to its keeper or pin step and watches how the
 * player comes by the goods for the pin. With nothing in the bag the compass line has to lead to
 * the field_teleport building until the goods are there. Once the keeper step is behind, the same
 * goods have to turn up in the bag. Both tests clear the bag before they travel, so that nothing
 * carried from home counts.
 */
using Murvel.Client.Home;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Story;

public sealed class PinGoodsTests
{
    private static readonly Dictionary<string, int> Goods =
        new[] { "plank", "block", "cloth", "scrap" }.ToDictionary(static kind => $"mur_resourse_secondary_{kind}_1", static _ => 1);

    [Fact]
    public void TheLineLeadsToTheWaystoneWhileThePinsGoodsAreMissing()
    {
        using var play = PlaySession.AtHome(static world => world.Bag.ClearCells());
        play.Travel("home_to_field");
        BeginAt(play, "pin");
        var waystone = play.All<BuildingController>()
            .First(static one => one.Building.Description.Id.Contains("field_teleport", StringComparison.Ordinal)).Transform.Position;
        var line = play.BattleUi.TutorialUi.Compass;

        // Odo has something to say first.
        while (play.Pass(0.5).BattleUi.ConversationController.IsActive || play.TopWindow is not null)
            play.Press(play.TopWindow is null ? Key.E : Key.Escape);
        play.Until(LeadsToWaystone, 20);

        // The line had to lead to the waystone first, so that its turning away here can be put
        // down to the goods.
        play.Give(Goods, 3).Until(() => !LeadsToWaystone(), 10);

        bool LeadsToWaystone() => line.IsShown && line.Way[0].IsInRangeXZ(waystone, 4);
    }

    [Fact]
    public void TheKeeperSitsOnAllThatThePinTakes()
    {
        using var play = PlaySession.AtHome(static world => world.Bag.ClearCells());
        play.Travel("home_to_field");
        BeginAt(play, "keeper");
        play.HearTalk();
        play.Pass(3);

        BeginAt(play, "pin");

        // Nothing is given by the test itself: three of each must come from passing the keeper
        // step, which BeginAt completes on its way to the pin.
        play.Until(() => Goods.Keys.All(item => play.Bag.StackAmount(item) == 3), 10);
    }

    private static void BeginAt(PlaySession play, string step)
    {
        var quest = play.World.QuestSystem.GetActiveQuest("mur_quest_story_t1_voltaskden")
            ?? play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_voltaskden", replaceExisting: true)!;
        // Completes the earliest open step until the wanted one is active. A quest that already
        // runs goes on from where it stands, and First throws if no step is open before the wanted
        // one is reached.
        while (!quest.GetSubject("mur_quest_story_t1_voltaskden_subject_" + step)!.IsActive)
            quest.Subjects.First(static before => before is { IsActive: true, IsComplete: false }).SetComplete();
    }
}
