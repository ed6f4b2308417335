/*
 * Checks when events on the global map start, pause and end, and how long they last.
 * MapFixture.Start builds a world with one event called "fair", sets energy to 10 and spawns
 * events once, so a test begins with that attempt already made. Time moves only through Wait or a
 * reload with seconds away, and Wait also updates the movement. Tests that need another attempt
 * call SpawnEvents themselves.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Places.MapFixture;

namespace Murvel.Model.Tests.Places;

public class MapEventTests
{
    /// <summary>
    /// Probability 1 and a range of equal ends take chance out: the event starts at the first
    /// attempt and lasts exactly 60 seconds.
    /// </summary>
    private const string ForAMinute = """ "type": "random", "probability": 1, "time_range": [60, 60] """;

    /// <summary>
    /// Times are doubled by the modifiers and then kept between 10 and 500; above 30 energy the
    /// group offers nothing.
    /// </summary>
    private const string RegularGroup = """
        "regular": {
          "type": "regular", "cooldown_after_spawned": 5000, "max_allowed_energy": 30, "min_energy_to_location": 2,
          "min_event_time": 10, "max_event_time": 500, "min_event_time_modifier": 2, "max_event_time_modifier": 2,
        },
        """;

    [Fact]
    public void EventStandsStillWhileThePlayerIsThere()
    {
        var test = Start(Event(ForAMinute));
        // Uses up 20 of the 60 seconds, so 40 must be left after the visit, however long that
        // takes.
        test.Wait(20);
        test.Travel("home_to_field");
        test.Reload(secondsAway: 1000);
        Assert.True(Fair(test) is { IsPaused: true, IsVisible: true });

        test.Travel("field_to_home");
        List<string> ended = [];
        test.World.GlobalMapMovement.Events.EventEnded += mapEvent => ended.Add(mapEvent.Description.Id);
        // At exactly 40 seconds the event is still there; it ends only when the time is exceeded,
        // one second later.
        test.Wait(40);
        Assert.True(test.World.GlobalMapMovement.IsLocationVisible(Field));
        test.Wait(1);
        Assert.Equal(["fair"], ended);
        Assert.False(test.World.GlobalMapMovement.IsLocationVisible(Field));
        // Equals the 20 seconds that ran before the visit; the 1000 seconds away are not in it.
        Assert.Equal(20, test.Profile.Player.GlobalMap.Events.Events["fair"].VisitTime);

        test.Reload();
        Assert.False(test.World.GlobalMap.IsLocationPresent(Field));
    }

    [Fact]
    public void EventWithoutAPointOutlivesTheSessionAndLeavesItsPlaceOnTheMap()
    {
        // Has no "point_tags", unlike the events made by Event, so its place does not vanish
        // together with it.
        var test = Start($$""" "fair": { "locations": ["{{Field}}"], "player_reward": { "type": "empty" }, {{ForAMinute}} }, """);
        test.Reload(secondsAway: 50);
        Assert.True(Fair(test).IsVisible);
        test.Wait(11);
        Assert.False(Fair(test).IsVisible);
        Assert.True(test.World.GlobalMapMovement.IsLocationVisible(Field));
    }

    [Fact]
    public void RulesReadTheTimeThatAnEventHasLeft()
    {
        var test = Start(Event(ForAMinute));
        var left = test.Rule<IAmount>("""{ "type": "event_time", "event": "fair" }""");
        test.Wait(20);
        // 60 seconds less the 20 waited; an unknown event counts as 0 and is no error.
        Assert.Equal(40, left.Generate(test.Player, test.World));
        Assert.Equal(0, test.Rule<IAmount>("""{ "type": "event_time", "event": "missing" }""").Generate(test.Player, test.World));
    }

    [Fact]
    public void EventWaitsForThePlayerWhoHasArrivedByRoad()
    {
        var test = Start(Event(""" "type": "random", "probability": 1, "time_range": [900, 900] """));
        test.World.GlobalMapMovement.MoveToPoint(test.References.GlobalMapLocations[Field], GlobalMapMovementType.Walk);
        // The farthest "wild" point is the moor, 400 away at walking speed 1, so 500 seconds
        // suffice for any of them and the event still has 400 left. The second wait would outlast
        // it if the arrival had not paused it.
        test.Wait(500);
        test.Wait(5000);
        Assert.True(Fair(test) is { IsPaused: true, IsVisible: true });
    }

    [Fact]
    public void EventThatSpawnsAroundThePlayerOutlivesTheirLeaving()
    {
        var test = Start(Event(ForAMinute));
        // Lets the first event run out, so that the one spawned below begins with the player
        // already at the field.
        test.Wait(61);
        test.Travel("home_to_field");
        test.World.GlobalMapMovement.Events.SpawnEvents();
        test.Travel("field_to_home");
        test.Wait(30);
        Assert.True(Fair(test).IsVisible);
    }

    [Theory]
    [InlineData(-10, 50, true)]
    [InlineData(10, 50, false)]
    [InlineData(-50, -10, false)]
    public void DatedEventStartsOnlyBetweenItsDates(int start, int end, bool starts)
    {
        const long now = (long)TestClock.DefaultStart;
        var test = Start(Event($$"""
            "type": "fixed_ts", "start_ts": { "type": "single", "amount": {{now + start}} },
            "end_ts": { "type": "single", "amount": {{now + end}} }
            """));
        // Ts holds the end of a running event and 0 for one that has not started, both before its
        // dates and after them.
        Assert.Equal(starts ? now + end : 0, Fair(test).Ts);
    }

    // Running to the quay and to the beach costs 5, to the moor 20. With the boat, the beach is the longer walk.
    [Theory]
    [InlineData(0, "quay", 200)]
    [InlineData(5, "moor", 500)]
    [InlineData(25, "moor", 500)]
    [InlineData(31, null, 0)]
    public void RegularGroupPicksThePointJustOutOfReach(int energy, string? point, int period)
    {
        // With 0 energy the nearest point wins: 100 seconds of walking, doubled to 200. With 5 the
        // quay and the beach are within reach, so the moor is chosen, and its 400 doubled is cut
        // to 500. With 25 nothing is out of reach and the moor still wins; 31 is over the group's
        // limit.
        var test = Start(Event(""" "type": "regular_v2", "group": "regular" """), RegularGroup);
        test.Wait(5000);
        // Start has already spawned this event, so its saved data is wiped and loaded again once
        // the cooldown is over; otherwise the old point could be what the assertion sees.
        test.Profile.Player.GlobalMap.Events.Events["fair"] = new GlobalMapEventData();
        test.Reload();
        // Set after the wait, since energy recovers with time and would not be the amount under
        // test.
        test.SetEnergy(energy);
        test.World.GlobalMapMovement.Events.SpawnEvents();
        Assert.Equal((point, period), (Fair(test).Point?.Id, Fair(test).TotalPeriod));
    }

    [Fact]
    public void RegularGroupWaitsOutItsCooldown()
    {
        var test = Start(Event(""" "type": "regular_v2", "group": "regular" """), RegularGroup);
        // The cooldown counts from the spawn in Start, so an attempt at 4999 seconds fails and one
        // at 5000 succeeds.
        test.Wait(4999);
        test.SetEnergy(10);
        test.World.GlobalMapMovement.Events.SpawnEvents();
        Assert.False(Fair(test).IsValid);
        test.Wait(1);
        test.SetEnergy(10);
        test.World.GlobalMapMovement.Events.SpawnEvents();
        Assert.True(Fair(test).IsValid);
    }

    [Theory]
    [InlineData("true", 10, 280, 280)]
    [InlineData("false", 2, 35, 120)]
    public void EnergyEventLastsAboutAsLongAsTheWayThere(string easy, int energy, double least, double most)
    {
        // The way to the lake has 140 units of land. The easy event takes twice the walking time
        // at speed 1, 2 * 140 = 280, leaving the boat out; the lower bound of the other is the
        // same land at running speed, 140 / 4 = 35.
        var test = Start(Event($$"""
            "type": "regular", "event_easy_range": [2, 2], "event_energy_eps": 2, "easy_requirement": { "type": "{{easy}}" }
            """));
        test.SetEnergy(energy);
        Assert.InRange(Fair(test).Description.CalculateEventTime(test.References.GlobalMapLocations[Lake], test.World), least, most);
    }

    [Fact]
    public void QuestEventLastsAsLongAsItsQuestHasLeft()
    {
        var test = Start(Event(""" "type": "quest_subject" """), tables: $$"""
            "quest_subjects": { "visit_fair": { "type": "empty", "amount": 1, "location_ids": ["{{Field}}"] } },
            "quests": { "fair": { "version": "1.0.0", "subjects": ["visit_fair"], "active_period": 300 } },
            """);
        Assert.False(Fair(test).IsValid);
        test.World.QuestSystem.TryCreateAndAddQuest("fair", replaceExisting: false);
        test.Wait(100);
        test.World.GlobalMapMovement.Events.SpawnEvents();
        // The quest is active for 300 seconds and 100 have passed before the event spawns, so it
        // gets 200.
        Assert.Equal((200, true), (Fair(test).TotalPeriod, Fair(test).Description.IsTimerVisible(test.World)));
    }

    /// <summary>
    /// Looks the event up on each call, so it can be used again after a reload.
    /// </summary>
    private static GlobalMapEvent Fair(TestWorld test) => test.World.GlobalMapMovement.Events.GetEvent("fair");
}
