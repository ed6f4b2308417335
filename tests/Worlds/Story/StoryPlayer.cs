namespace Murvel.Worlds.Story;

/// <summary>
/// Plays the story through the model's own actions: it walks, gathers, fights, crafts and builds what the quests and the story pass
/// ask for, with no gifts and no purchases. It knows where things are, never dodges, and takes a few seconds for each window.
/// What only the scene does is missing: nothing attacks on sight, and the bolts of casters hit nobody.
/// </summary>
public sealed partial class StoryPlayer
{
    public const int LastLevel = 80;

    /// <summary>Seconds that it takes to find something in a window and click it.</summary>
    private const double WindowTime = 4;

    private const double IdleStep = 5;

    /// <summary>Seconds without a new level after which the story is taken to be stuck.</summary>
    private const double Patience = 2 * 3600;

    private readonly Random _random;
    private readonly double _start;
    private readonly Queue<string> _recent = [];
    private double _idleSince;
    private string _progress = "";

    /// <param name="clock">Without one, the story begins when all tests do.</param>
    public StoryPlayer(int seed = 1, TestClock? clock = null)
    {
        _random = new Random(seed);
        Test = new TestWorld(seed: seed, clock: clock, install: world => world.Providers.Tutorial = new TutorialOn());
        _start = Test.Clock.Now;
        Arrive(position: null);
    }

    /// <summary>Raised between two moves, when the story pass has reached a new level.</summary>
    public event Action<int>? LevelReached;

    /// <summary>Receives a line for each thing that the player does.</summary>
    public event Action<string>? Told;

    public TestWorld Test { get; }

    /// <summary>Seconds of play so far.</summary>
    public double Time => Test.Clock.Now - _start;

    /// <summary>The longest stretch, in seconds, in which there was nothing to do but wait and empty workbenches, and for what.</summary>
    public (double Seconds, string What) LongestWait { get; private set; } = (0, "");

    /// <summary>The seconds of play at which each level of the story pass was reached.</summary>
    public Dictionary<int, double> LevelTimes { get; } = [];

    /// <summary>The hours that each of the four tiers has taken, as far as they are played.</summary>
    public IEnumerable<double> TierHours => from first in (int[])[1, 20, 40, 60]
        where LevelTimes.ContainsKey(first)
        select (LevelTimes.GetValueOrDefault(first == 60 ? int.MaxValue : first / 20 * 20 + 20, Time) - LevelTimes[first]) / 3600;

    public int Reloads { get; private set; }

    public int Level => Player.BattlepassLevel;

    public bool IsFinished => Level == LastLevel && !World.QuestSystem.GetActiveQuests().Any(quest => quest.Id.Contains("_story_"));

    private World World => Test.World;

    private Player Player => Test.Player;

    private References References => Test.References;

    private CharacterModel Hero => Test.Character;

    /// <summary>Plays until that level of the story pass, or to the end.</summary>
    /// <exception cref="InvalidOperationException">The story is stuck.</exception>
    public void Play(int untilLevel = int.MaxValue)
    {
        while (!IsFinished && Level < untilLevel)
        {
            Test.Story.CollectAllTaskScores();
            Test.World.BattlepassSystem.Update();
            if (LevelTimes.TryAdd(Level, Time))
                LevelReached?.Invoke(Level);
            if (_random.Next(150) == 0)
                Reload();

            var goals = Goals();
            WatchProgress(goals);
            if (IsHome && All(CollectOutput, PutAway) == Move.Acted)
                continue;
            if (DoChores() == Move.Acted || goals.Any(goal => Pursue(goal) == Move.Acted))
                _idleSince = Time;
            else
                Idle(goals);
        }
    }

    /// <summary>Looks at needs in their order until one of them makes the player act.</summary>
    private static Move All(params IEnumerable<Func<Move>> needs)
    {
        var outcome = Move.Ready;
        foreach (var need in needs)
        {
            outcome = (Move)Math.Max((int)outcome, (int)need());
            if (outcome >= Move.Locked)
                break;
        }

        return outcome;
    }

    /// <summary>Does the next thing once a need is met.</summary>
    private static Move Then(Move need, Func<Move> next) => need == Move.Ready ? next() : need;

    private Move Did(string what, double seconds = WindowTime)
    {
        Spend(seconds);
        var line = $"{TimeSpan.FromSeconds(Time):h\\:mm\\:ss} level {Level}/{Player.Level} {_place}: {what}";
        _recent.Enqueue(line);
        if (_recent.Count > 25)
            _recent.Dequeue();
        Told?.Invoke(line);
        return Move.Acted;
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

    private void Idle(List<Goal> goals)
    {
        if (!IsHome && Test.Home.Buildings.Get<WorkbenchBuildingModel>().Any(IsAwaited))
        {
            GoTo("home");
            return;
        }

        Spend(IdleStep);
        if (Time - _idleSince > LongestWait.Seconds)
            LongestWait = (Time - _idleSince, $"level {Level}: {string.Join(", ", goals.Select(goal => goal.Id))}");
    }

    private void WatchProgress(List<Goal> goals)
    {
        _progress = string.Join(", ", goals.Select(goal => $"{goal.Id} ({goal.Missing} missing)"));
        if (Time - LevelTimes[Level] > Patience)
            throw Stuck("No new level for two hours");
    }

    private InvalidOperationException Stuck(string why) => new($"{why}, at level {Level} with {_progress}:\n{string.Join('\n', _recent)}");

    private void Reload()
    {
        var position = Hero.Position;
        LeaveScene();
        Test.Reload();
        Reloads++;
        Arrive(position);
    }
}
