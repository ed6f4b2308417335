namespace Murvel.Worlds.Story;

/// <summary>
/// Plays the story through the model's own actions, with reloads at random moments, and takes a few seconds for each window. What only
/// the scene does is missing: nothing attacks on sight, nobody dodges, and the bolts of casters hit nobody.
/// </summary>
public sealed partial class ModelStoryPlayer : StoryPlayer
{
    /// <summary>How much longer a walk is than the straight line.</summary>
    private const float Detour = 1.25f;

    private const double LoadingTime = 5;
    private const double TeleportTime = 15;

    private readonly Random _random;
    private readonly double _start;

    /// <param name="clock">Without one, the story begins when all tests do.</param>
    public ModelStoryPlayer(int seed = 1, TestClock? clock = null)
    {
        _random = new Random(seed);
        Test = new TestWorld(seed: seed, clock: clock, install: world => world.Providers.Tutorial = new TutorialOn());
        _start = Test.Clock.Now;
        Player.SetCustomizationApplied();
        Arrive(position: null);
    }

    public TestWorld Test { get; }

    public int Reloads { get; private set; }

    public override double Time => Test.Clock.Now - _start;

    protected override World World => Test.World;

    protected override LocationModel Location => Test.Location;

    protected override void PrepareMove()
    {
        Story.CollectAllTaskScores();
        World.BattlepassSystem.Update();
        if (_random.Next(150) == 0)
            Reload();
    }

    protected override void Wait(double seconds) => Spend(seconds);

    protected override void Linger(double seconds) => Spend(seconds);

    protected override void Follow(NavigationMapRouteDescription route)
    {
        // An exit lies where one arrives by the way back.
        if (route.Id.Contains("_to_"))
            WalkTo(EntranceAt($"{Atlas.From(route)}_from_{Atlas.To(route)}"));
        else
            Spend(TeleportTime);
        LeaveScene();
        Test.Travel(route.Id);
        Arrive(EntranceAt(route.Entrance.Id));
        Spend(LoadingTime);
    }

    protected override void LookAround(Func<bool> until) => Test.Explore();

    protected override void StepOnTeleport() =>
        Player.NavigationMap.SetTeleportationUnlocked(Player.NavigationMap.CurrentGlobalMapLocationDescription);

    protected override void TalkTo(CharacterModel npc)
    {
        WalkTo(npc.Position);
        Test.TalkTo(npc.AvatarView);
    }

    protected override void GiveTo(CharacterModel npc)
    {
        WalkTo(npc.Position);
        World.WorldEventBus.SendInteract(npc.AvatarId);
    }

    protected override void Watch(string stepId)
    {
        var quest = World.QuestSystem.GetActiveQuests().First(quest => quest.GetSubject(stepId) is not null);
        World.WorldEventBus.SendBehaviorCompleteSubjectRequested(quest.Id, stepId);
    }

    /// <summary>Lets time pass for the player and, at home, for the workers.</summary>
    private void Spend(double seconds, double step = 1)
    {
        for (double left = seconds; left > 1e-9; left -= step)
        {
            double dt = Math.Min(left, step);
            if (IsHome)
                LetWorkersWork(dt);
            Test.Advance(dt, dt);
        }
    }

    private void FinishActions()
    {
        for (int step = 0; !Hero.Actions.IsEmpty; step++)
        {
            if (step > 6000)
                throw Stuck("An action never ends");
            Spend(0.2);
        }
    }

    private Vector3 EntranceAt(string entranceId) => LocationEntranceSpawnPosition.Generate(Test.Location, entranceId, out _, World);

    private void WalkTo(Vector3 point)
    {
        var way = (point - Hero.Position) with { Y = 0 };
        Spend(way.Length() * Detour / Hero.GetDesiredSpeed(1));
        Hero.SetPosition(point + Vector3.UnitZ);
        Test.HeatAround(point);
    }

    /// <summary>What the client does when a scene begins.</summary>
    private void Arrive(Vector3? position)
    {
        NoteArrival();
        if (IsHome && Test.SimulateAway() > 0)
            Test.Away.FinishOfflineState();
        if (position is { } at)
            Hero.SetPosition(at);
        World.SimulationExecution.EnterExecutionScope(IsHome);
        Test.StartBattle();
        World.Tutorial.UpdateOnEnterLocation();
        Test.HeatAround(Hero.Position);
        NoteLandmarks();
    }

    private void LeaveScene()
    {
        SendWorkersOff();
        World.SimulationExecution.ExitExecutionScope();
        Test.ClearStage();
    }

    private void Reload()
    {
        var position = Hero.Position;
        LeaveScene();
        Test.Reload();
        Reloads++;
        Arrive(position);
    }
}
