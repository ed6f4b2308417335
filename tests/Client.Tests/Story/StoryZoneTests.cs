/*
 * Puts the player down in places that start something by themselves: the fairy ring in the forest
 * starts the picnic quest, and a spot on the island starts the conversation odo_forecast. No key
 * is pressed for either, as standing there for a second has to be enough. The first test then
 * leaves by the route to the field and checks when the quest is dropped.
 */
using System.Numerics;
using Murvel.Client.Places;

namespace Murvel.Client.Tests.Story;

/// <summary>Places where something begins for whoever walks into them.</summary>
public sealed class StoryZoneTests
{
    [Fact]
    public void AFairyRingBeginsAnErrandThatIsGivenUpByLeavingTheForest()
    {
        const string Picnic = "mur_quest_daily_picnic";
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("field_to_forest");
        play.Character.Immortal.SetImmortalBehavior(true);
        var ring = play.All<LocationDecorController>().First(static decor => decor.View.Id == "zone_fairy_ring");

        play.PutAt(ring.Transform.Position + 2 * Vector3.UnitX).Pass(1);
        Assert.NotNull(play.World.QuestSystem.GetActiveQuest(Picnic));

        // Using the exit only asks. The quest has to be there still half a second later, and goes
        // once confirmButton is clicked and the player has arrived.
        play.Battle.PlayerController.UseBehaviors.UseLocationRouteBehavior.UseDirectly(play.Exit("forest_to_field"), notify: true);
        Assert.NotNull(play.Pass(0.5).World.QuestSystem.GetActiveQuest(Picnic));
        play.UntilArrived(static play => play.Click("confirmButton"));
        Assert.Null(play.World.QuestSystem.GetActiveQuest(Picnic));
    }

    [Fact]
    public void OdosForecastIsHeardOnTheWayFromTheLanding()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(75)).Travel("isle_to_island");

        play.PutAt(new Vector3(-55, 0, 0)).Pass(1);

        Assert.Equal("odo_forecast", play.BattleUi.ConversationController.Current?.Id);
    }
}
