using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Worlds.Story;

/// <summary>
/// Plays the story through the model's own actions, with reloads at random moments, and takes a few seconds for each window. What only
/// the scene does is missing: there are no walls, enemies come one at a time and use only their plain attack, nobody dodges, and the
/// bolts of casters hit nobody.
/// </summary>
public sealed partial class ModelStoryPlayer : StoryPlayer
{
    /// <summary>How much longer a walk is than the straight line.</summary>
    private const float Detour = 1.25f;

    /// <summary>Metres that are walked between two looks at who is near.</summary>
    private const float Stride = 10;

    private const double LoadingTime = 5;
    private const double TeleportTime = 6;

    /// <summary>The most seconds between two reloads.</summary>
    private const double LongestSession = 2400;

    private readonly Random _random;
    private readonly double _start;
    private double _reloadTime;

    /// <param name="clock">Without one, the story begins when all tests do.</param>
    public ModelStoryPlayer(int seed = 1, TestClock? clock = null)
    {
        _random = new Random(seed);
        Test = new TestWorld(seed: seed, clock: clock, install: world => world.Providers.Tutorial = new TutorialOn());
        _start = Test.Clock.Now;
        _reloadTime = _random.NextDouble() * LongestSession;
        Player.SetCustomizationApplied();
        Arrive(position: null);
    }

    public TestWorld Test { get; }

    public int Reloads { get; private set; }

    public override double Time => Test.Clock.Now - _start;

    protected override World World => Test.World;

    protected override LocationModel Location => Test.Location;

    protected override bool IsAtTeleport => IsHome || Teleport is not null;

    private BuildingModel? Teleport => Location.Buildings.Get("teleport") is [var pad, ..] ? pad : null;

    protected override void PrepareMove()
    {
        CollectPassRewards();
        World.BattlepassSystem.Update();
        OpenTins();
        if (Player.Invasion.CheckProcessing())
            DefendHome();
    }

    protected override void Wait(double seconds) => Spend(seconds);

    protected override void Linger(double seconds) => Spend(seconds);

    protected override void Follow(NavigationMapRouteDescription route)
    {
        if (Player.Invasion.CheckProcessing())
            throw new OperationCanceledException("stays for the raid");

        if (route.Id.Contains("_to_"))
        {
            // An exit lies where one arrives by the way back.
            WalkTo(EntranceAt($"{Atlas.From(route)}_from_{Atlas.To(route)}"));
        }
        else
        {
            WalkTo(Teleport?.Position ?? Vector3.Zero);
            Spend(TeleportTime);
            Pay(route.Price, "teleport", route.Id, []);
        }

        LeaveScene();
        Test.Travel(route.Id);
        Arrive(EntranceAt(route.Entrance.Id));
        Spend(LoadingTime);
    }

    protected override void LookAround(Func<bool> until) => Test.Explore();

    protected override void StepOnTeleport()
    {
        WalkTo(Teleport!.Position);
        Player.NavigationMap.SetTeleportationUnlocked(Player.NavigationMap.CurrentGlobalMapLocationDescription);
    }

    protected override void TalkTo(CharacterModel npc)
    {
        WalkTo(npc.Position);
        Test.TalkTo(npc.AvatarView);
    }

    protected override void HearCall(AvatarViewDescription speaker) => Test.TalkTo(speaker);

    protected override void Operate(string useTargetId) => World.WorldEventBus.SendInteract(useTargetId);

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
    /// <exception cref="OperationCanceledException">The game was closed in the middle of it, and has been loaded again.</exception>
    private void Spend(double seconds, double step = 1)
    {
        for (double left = seconds; left > 1e-9; left -= step)
        {
            double dt = Math.Min(left, step);
            if (IsHome)
            {
                LetWorkersWork(dt);
                LetNexusHeal(dt);
            }

            Test.Advance(dt, dt);
            if (Time >= _reloadTime)
                throw Reload();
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

    /// <param name="prey">Whom the player is out to fight anyway.</param>
    private void WalkTo(Vector3 point, CharacterModel? prey = null)
    {
        var (from, to) = (Hero.Position, point + Vector3.UnitZ);
        float length = Vector2.Distance(from.xz(), to.xz());
        NoteWalk(length * Detour);
        for (int stride = 1, strides = 1 + (int)(length / Stride); stride <= strides; stride++)
        {
            Spend(length / strides * Detour / Hero.GetDesiredSpeed(1));
            Hero.SetPosition(Vector3.Lerp(from, to, (float)stride / strides));
            Test.HeatAround(Hero.Position);
            FendOffAttackers(prey);
        }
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
        Player.Invasion.TryStartPreparation();
        Test.HeatAround(Hero.Position);
        NoteLandmarks();
    }

    private void LeaveScene()
    {
        SendWorkersOff();
        World.SimulationExecution.ExitExecutionScope();
        Test.ClearStage();
    }

    private OperationCanceledException Reload()
    {
        var position = Hero.Position;
        LeaveScene();
        Test.Reload();
        Reloads++;
        _reloadTime = Time + _random.NextDouble() * LongestSession;
        Arrive(position);
        return new OperationCanceledException("closes the game, and starts it again");
    }
}
