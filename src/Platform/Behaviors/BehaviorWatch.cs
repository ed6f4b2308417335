using System.Globalization;
using System.Text;
using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Behaviors;

/// <summary>Measures what all behaviour trees of a stage cost, and logs an error when that is more than their budget.</summary>
public sealed class BehaviorWatch(Log log)
{
    private const int TicksPerMeasure = 10;
    private const int MsPerTickLimit = 15;
    private const int StackDynamicsPerTickLimit = 4000;
    private const int TaskRunPerTickLimit = 2200;
    private const int TreesLimit = 240;
    private const int StackParallelLimit = 1280;

    private readonly Dictionary<string, TreeCost> _costs = [];
    private readonly HashSet<Behavior> _trees = [];
    private readonly Dictionary<Behavior, int> _branches = [];
    private long _frame = -1;
    private int _ticks;
    private bool _isWarm;

    /// <summary>Called after each tick of a tree. All that run in one frame are one tick of the whole.</summary>
    /// <param name="tree">The tree.</param>
    /// <param name="taskRuns">Tasks that it ran.</param>
    /// <param name="changes">Tasks that began or ended.</param>
    /// <param name="branches">Tasks without children that go on.</param>
    /// <param name="depth">Tasks that ran within one another.</param>
    /// <param name="elapsed">The time that it took.</param>
    internal void Add(Behavior tree, int taskRuns, int changes, int branches, int depth, TimeSpan elapsed)
    {
        if (tree.Stage.Time.FrameCount != _frame)
        {
            _frame = tree.Stage.Time.FrameCount;
            if (++_ticks > TicksPerMeasure)
                EndMeasure();
        }

        _trees.Add(tree);
        _branches[tree] = Math.Max(branches, _branches.GetValueOrDefault(tree));
        if (!_costs.TryGetValue(tree.Source.ReferenceId, out var cost))
            _costs.Add(tree.Source.ReferenceId, cost = new TreeCost());
        cost.Trees.Add(tree);
        cost.TaskRuns += taskRuns;
        cost.Changes += changes;
        cost.Branches = Math.Max(cost.Branches, branches);
        cost.MaxDepth = Math.Max(cost.MaxDepth, depth);
        cost.Milliseconds += elapsed.TotalMilliseconds;
    }

    private void EndMeasure()
    {
        // What begins a scene loads its trees, which is no measure of the game.
        if (_isWarm)
            Compare();
        (_isWarm, _ticks) = (true, 1);
        _costs.Clear();
        _trees.Clear();
        _branches.Clear();
    }

    private void Compare()
    {
        var (time, changes, runs) = (_costs.Values.Sum(cost => cost.Milliseconds), _costs.Values.Sum(cost => cost.Changes), _costs.Values.Sum(cost => cost.TaskRuns));
        var branches = _branches.Values.Sum();
        var text = new StringBuilder();
        Check(time > TicksPerMeasure * MsPerTickLimit, $"calc time limit exceeded {MsPerTickLimit} dt per tick");
        Check(changes > TicksPerMeasure * StackDynamicsPerTickLimit, $"stack changes limit exceeded {StackDynamicsPerTickLimit} stack state changed per tick");
        Check(runs > TicksPerMeasure * TaskRunPerTickLimit, $"run task limit exceeded {TaskRunPerTickLimit} tasks per tick");
        Check(_trees.Count > TreesLimit, $"trees limit exceeded {TreesLimit}");
        Check(branches > StackParallelLimit, $"parallel branches limit exceeded {StackParallelLimit}");
        if (text.Length == 0)
            return;

        Write($"trees: {_trees.Count}, total tasks: {_trees.Sum(tree => tree.CountTasks())}, parallel branches: {branches}; per tick {time / TicksPerMeasure:F1} ms, {changes / TicksPerMeasure} stack changes, {runs / TicksPerMeasure} task runs");
        foreach (var (id, cost) in _costs.OrderByDescending(static pair => (long)pair.Value.Changes * pair.Value.TaskRuns))
        {
            var share = cost.Trees.Count * TicksPerMeasure;
            Write($"{id}: {cost.Trees.Count} trees, {cost.Branches} branches; per tree and tick {cost.Changes / share} stack changes, {cost.TaskRuns / share} task runs; depth {cost.MaxDepth}");
        }

        log.Error(text.ToString());

        void Check(bool isExceeded, string what)
        {
            if (isExceeded)
                text.Append("Editor: BehaviorManager: ").AppendLine(what);
        }

        void Write(FormattableString line) => text.AppendLine(line.ToString(CultureInfo.InvariantCulture));
    }

    private sealed class TreeCost
    {
        public HashSet<Behavior> Trees { get; } = [];
        public int TaskRuns { get; set; }
        public int Changes { get; set; }
        public int Branches { get; set; }
        public int MaxDepth { get; set; }
        public double Milliseconds { get; set; }
    }
}
