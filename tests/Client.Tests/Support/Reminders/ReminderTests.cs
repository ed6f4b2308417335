/*
 * Checks when reminders are due and how they reach the desktop. The test class is the notifier
 * itself: it keeps what is shown and the click handler, so a test can look at the messages and
 * answer one. Time moves only through play.Pass, and the events Paused and Resumed tell the game
 * that the player has left or returned.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;

namespace Murvel.Client.Tests.Support;

public sealed class ReminderTests : IDesktopNotifier
{
    private readonly List<string> _shown = [];
    private Action _click = static () => { };

    void IDesktopNotifier.Show(string title, string text, Action onClick)
    {
        _shown.Add($"{title}: {text}");
        _click = onClick;
    }

    void IDesktopNotifier.CloseAll() => _shown.Clear();

    [Fact]
    public void TheyComeWhileThePlayerIsAwayAndGoWhenThePlayerIsBack()
    {
        using var play = PlaySession.InMidGame(options: new() { Settings = settings => settings with { Desktop = this } });
        play.Game.Reminders.AddNotification(new Soon(play.Game));
        // Longer than the reminder's 2 seconds, but the player is still here, so nothing may
        // appear.
        play.Pass(3);
        Assert.Empty(_shown);

        play.Stage.Notify(ApplicationEvent.Paused); // All of the game's own are planned, too.
        // The delay counts from the pause: 1.5 s is too early, and the next second makes 2.5.
        play.Pass(1.5);
        Assert.Empty(_shown);
        play.Pass(1);
        Assert.Equal(["Murvel: Odo waits"], _shown);
        string? responded = null;
        play.Game.Reminders.Responded += id => responded = id;
        // The click is answered with the id of the notification, looked at after a frame has run.
        _click();
        play.Frames();
        Assert.Equal("soon", responded);
        play.Stage.Notify(ApplicationEvent.Resumed);
        Assert.Empty(_shown);

        // With the player's switch set, the same absence must stay silent.
        play.Stage.Preferences.Set(DesktopNotificationsManager.DisabledKey, 1);
        play.Stage.Notify(ApplicationEvent.Paused);
        play.Pass(3);
        Assert.Empty(_shown);
        play.Stage.Notify(ApplicationEvent.Resumed);
    }

    [Fact]
    public void AFullOrHungryShedAndNewStrengthAreKindsOfTheirOwn()
    {
        const string SlowShed = """{ "workbenches": { "mur_building_workshop_shed_chicken_1": { "shed_reproduction_speed": 1200 } } }""";
        using var play = PlaySession.InMidGame(options: new() { Design = SlowShed });
        var (game, energy) = (play.Game, play.Player.Energy);
        var shed = (ShedWorkbench)((WorkbenchBuildingModel)play.Provide("mur_building_workshop_shed_chicken_1")).Workbench;
        // Two points short of full, so there is a recovery to wait for.
        energy.Amount = energy.MaxAmount - 2;
        Assert.Equal((true, false, false), (Due(new EnergyRecoveryNotification("", game, "a", "b")), Due(Full()), Due(Hungry())));

        var food = play.References.Recipes.Values.First(recipe => recipe.CheckType(RecipeType.PetFood) && shed.CanAddFood(play.Place, recipe, 1).Count > 0);
        // Enough food for two hours, which at this slow speed runs out before the shed is full:
        // the hungry reminder is due and the full one isn't.
        while (shed.GetTimeToFoodEnd() < 2 * 3600)
            shed.AddFood(play.Place, food, 1);
        play.Pass(2);
        Assert.Equal((false, true), (Due(Full()), Due(Hungry())));

        // With the feeder filled up the two change places.
        while (shed.CanAddFood(play.Place, food, 1).Count > 0)
            shed.AddFood(play.Place, food, 1);
        Assert.Equal((true, false), (Due(Full()), Due(Hungry())));

        ShedCapacityNotification Full() => new("", game, "a", "b");
        ShedFeederNotification Hungry() => new("", game, "a", "b");
        // The delay is asked for only if the check passes, and it must lie in the future.
        static bool Due(Notification notification) => notification.Check() && notification.GetDelay() > TimeSpan.Zero;
    }

    [Fact]
    public void ASiteThatHasMostOfWhatItNeedsIsRememberedThreeDaysAfterTheLastDelivery()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(10));
        var reminder = new CompletionCollectionNotification("", play.Game, "a", "b");
        var nexus = play.Place.Buildings.Get<NexusBuildingModel>().Single();
        Assert.False(reminder.Check());

        var console = new LocalBuilderConsole(play.Place, play.World);
        // Delivers the whole amount of each item; before that, the check had to fail.
        foreach (var (item, amount) in nexus.Collection!.Description.Collections)
            console.AddToBuildingCollection(nexus, item, amount, []);
        Assert.True(reminder.Check());
        // The tolerance is in days, about 14 minutes.
        Assert.Equal(3, reminder.GetDelay().TotalDays, 0.01);
    }

    /// <summary>
    /// A reminder whose check passes each time, with a fixed delay, so that only the manager's
    /// timing is under test.
    /// </summary>
    private sealed class Soon(GameManager manager) : Notification("soon", manager, "", "")
    {
        public override string GetTitle() => "Murvel";

        public override string GetText() => "Odo waits";

        public override TimeSpan GetDelay() => TimeSpan.FromSeconds(2);

        protected override bool OnCheck() => true;
    }
}
