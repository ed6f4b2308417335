using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Worlds.Story;

/// <summary>
/// Plays the story: it walks, gathers, fights, crafts and builds what the quests and the story pass ask for, with no gifts and no
/// purchases. It knows where things are. This class decides; a derived one lends it hands.
/// </summary>
public abstract partial class StoryPlayer
{
    public const int LastLevel = 80;
    public const int Chapters = 4;

    /// <summary>Seconds that it takes to find something in a window and click it.</summary>
    private const double WindowTime = 4;

    private const double IdleStep = 5;

    /// <summary>Seconds without a new level after which the story is taken to be stuck.</summary>
    private const double Patience = 2 * 3600;

    private readonly Queue<string> _recent = [];
    private double _idleSince;
    private double _lastMoveTime;
    private int _repeats;
    private string _progress = "";
    private double _metres;

    /// <summary>Receives a line for each thing that the player does.</summary>
    public event Action<string>? Told;

    /// <summary>Seconds of play so far.</summary>
    public abstract double Time { get; }

    /// <summary>The longest stretch, in seconds, in which there was nothing to do but wait and empty workbenches, and for what.</summary>
    public (double Seconds, string What) LongestWait { get; private set; } = (0, "");

    /// <summary>The seconds of play at which each level of the story pass was reached.</summary>
    public Dictionary<int, double> LevelTimes { get; } = [];

    /// <summary>The hours that each of the four tiers has taken, as far as they are played.</summary>
    public IEnumerable<double> TierHours => from first in (int[])[1, 20, 40, 60]
                                            where LevelTimes.ContainsKey(first)
                                            select (LevelTimes.GetValueOrDefault(first == 60 ? int.MaxValue : first / 20 * 20 + 20, Time) - LevelTimes[first]) / 3600;

    public int Level => Player.BattlepassLevel;

    public bool IsFinished => Level == LastLevel && !World.QuestSystem.GetActiveQuests().Any(quest => quest.Id.Contains("_story_"));

    protected abstract World World { get; }

    protected Player Player => World.Player;

    protected References References => World.References;

    protected CharacterModel Hero => Player.Character;

    protected BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>Plays until that level of the story pass, or to the end.</summary>
    /// <exception cref="InvalidOperationException">The story is stuck.</exception>
    public void Play(int untilLevel = int.MaxValue) => Play(() => Level >= untilLevel);

    /// <summary>Plays until the first quest of that chapter has begun, or to the end.</summary>
    public void PlayToChapter(int number) => PlayToQuest($"_story_t{number}_");

    /// <summary>Plays until the quest that leads to the ending has begun: the barge is to be finished.</summary>
    public void PlayToLastQuest() => PlayToQuest("_story_t4_rain");

    /// <summary>Plays until such a quest has begun.</summary>
    public void PlayToQuest(string partOfId) =>
        Play(() => World.QuestSystem.GetActiveQuests().Any(quest => quest.Id.Contains(partOfId)));

    public void Play(Func<bool> until)
    {
        while (!IsFinished && !until())
        {
            try
            {
                MakeMove();
            }
            catch (OperationCanceledException interruption)
            {
                Did(interruption.Message, 0);
            }
        }
    }

    protected InvalidOperationException Stuck(string why)
    {
        var companion = Companion;
        var about = from wild in Wild()
                    orderby Vector3.DistanceSquared(wild.Position, Hero.Position)
                    select $"{wild.AvatarId} with {wild.Stats.Health.Amount} of {wild.Stats.Health.Maximum} health at {wild.Position:F0}";
        return new($"{why}, at level {Level} with {_progress}\n"
            + $"at {Hero.Position:F0} with {Hero.Stats.Health.Amount} health; companion: {companion?.ProtoPetDescription.Id ?? "none"}"
            + $" of level {companion?.Level}, along: {companion?.InPocket}, wounded: {companion?.IsWounded}; near: {string.Join(", ", about.Take(3))}\n"
            + $"ordered: {string.Join("; ", Workbenches.Where(static bench => bench.Workbench.CraftQueue.Count > 0).Select(Describe))}\n"
            + $"worn: {List(Hero.Equip)}; carried: {List(Bag)}\n"
            + string.Join('\n', _recent));

        static string List(IInventories inventories) => string.Join(", ", inventories.GetAllStacks().Select(static stack => $"{stack.GetAmount()} {stack.Id}"));

        string Describe(WorkbenchBuildingModel bench)
        {
            var orders = bench.Workbench.CraftQueue.Select(static order => $"{order.Amount} {order.RecipeId} after {order.Progress:F0} s");
            var worker = Workers.GetBoundPet(bench);
            return $"{string.Join(", ", orders)} at {bench.Position:F0}, stopped by {bench.Workbench.StopReason}, worker: {worker?.ProtoPetDescription.Id ?? "none"}"
                + $" at {worker?.CharacterModel.Position:F0}, hungry: {worker?.IsHungry}, wounded: {worker?.IsWounded}, advised: {worker?.Worker.AdviceWorkBuilding?.Description.Id}";
        }
    }

    /// <summary>The diary tells how far each thing made the player walk.</summary>
    protected void NoteWalk(double metres) => _metres += metres;

    private void MakeMove()
    {
        PrepareMove();
        LevelTimes.TryAdd(Level, Time);
        TallyTime();

        var goals = Goals();
        WatchProgress(goals);
        if (IsHome && All(CollectOutput, PutAway) == Move.Acted)
            return;
        if (DoChores() == Move.Acted || PursueAny(goals))
            _idleSince = Time;
        else
            Idle(goals);
    }

    private bool PursueAny(List<Goal> goals)
    {
        List<(Goal Goal, Move Move)> looks = [];
        foreach (var goal in goals)
        {
            looks.Add((goal, Pursue(goal)));
            if (looks[^1].Move == Move.Acted)
                break;
        }

        TallyGate(looks);
        return looks is [.., (_, Move.Acted)];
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

    protected Move Did(string what, double seconds = WindowTime)
    {
        Linger(seconds);
        var line = $"{TimeSpan.FromSeconds(Time):h\\:mm\\:ss} level {Level}/{Player.Level} {_place}: {what}, {_metres:F0} m";
        _metres = 0;
        _repeats = Time == _lastMoveTime ? _repeats + 1 : 0;
        _lastMoveTime = Time;
        if (_repeats > 100)
            throw Stuck("The player acts without getting anywhere");
        _recent.Enqueue(line);
        if (_recent.Count > 25)
            _recent.Dequeue();
        Told?.Invoke(line);
        return Move.Acted;
    }

    private void Idle(List<Goal> goals)
    {
        // A place fills up again behind the player's back, and a murvel recovers at home.
        if (!IsHome && (Time - _idleSince > Regrowth || Companion is not { InPocket: true, IsWounded: false } || Workbenches.Any(IsAwaited)))
        {
            GoTo("home");
            return;
        }

        Wait(IdleStep);
        if (Time - _idleSince > LongestWait.Seconds)
            LongestWait = (Time - _idleSince, $"level {Level}: {string.Join(", ", goals.Select(goal => goal.Id))}");
    }

    private void WatchProgress(List<Goal> goals)
    {
        _progress = string.Join(", ", goals.Select(goal => $"{goal.Id} ({goal.Missing} missing)"));
        if (Time - LevelTimes[Level] > Patience)
            throw Stuck("No new level for two hours");
    }
}
