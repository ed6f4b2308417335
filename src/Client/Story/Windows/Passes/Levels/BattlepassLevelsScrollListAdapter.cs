using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The levels of a pass, from left to right, each as wide as its fullest line needs.</summary>
public sealed class BattlepassLevelsScrollListAdapter : ViewList<BattlepassLevelController>
{
    /// <summary>Seconds.</summary>
    private const float ScrollTime = 0.5f;

    private const int RowsOfFirstLine = 6;

    /// <summary>Of one column of the first line's rewards, of one reward on another line, and of what a level needs besides.</summary>
    [Authored] private float _columnSize = 266;
    [Authored] private float _stripSize = 200;
    [Authored] private float _edgeSize = 6;
    [Authored] private float _bannerSize = 300;

    /// <summary>More for a level with the heading of its tier.</summary>
    [Authored] private float _tierSize = 60;

    private BattlepassModel _battlepass = null!;
    private List<BattlepassLevelCell> _cells = [];

    public event Action? LeftLevelChanged;

    /// <summary>The level at the left edge; 1 while there is none.</summary>
    [NotAuthored] public int LeftLevel { get; private set; } = 1;

    /// <summary>Leaves the list where it is.</summary>
    public void Setup(BattlepassModel battlepass)
    {
        Manager.RunningWorld.BattlepassSystem.TryGetStoryBattlepass(battlepass.Description.Id, out var story);
        (_battlepass, _cells) = (battlepass, BattlepassLevelCell.ListOf(battlepass, story?.Description));
        ResetItems(_cells.Count, keepPosition: true);
        LeftLevel = FindLeftLevel();
    }

    /// <summary>A level that isn't listed changes nothing.</summary>
    public void SmoothScrollToLevel(int level)
    {
        if (_cells.FindIndex(cell => cell.Level == level) is >= 0 and var index)
            SmoothScrollTo(index, ScrollTime);
    }

    /// <summary>Null while that level is out of sight.</summary>
    public TutorialUiHighlight? SetTutorialHighlightLevel(
        int level, string? textId, TextPosition textPosition, bool listenTouches, string? speakerIcon)
    {
        TutorialUiHighlight? found = null;
        foreach (var holder in VisibleHolders)
        {
            if (_cells[holder.ItemIndex].Level == level)
                found = holder.Item.SetTutorialHighlightLevel(true, textId, textPosition, listenTouches, speakerIcon);
            else
                holder.Item.DisableTutorialHighlight();
        }

        return found;
    }

    protected override void CollectItemsSizes(ItemSizes sizes)
    {
        for (var i = 0; i < _cells.Count; i++)
        {
            var level = _battlepass.Levels.GetLevel(_cells[i].Level);
            var counts = level.Lines.Values.Select(static line => line.Rewards.Count).ToList();
            var columns = Math.Max(1, MathF.Ceiling(counts[0] / (float)RowsOfFirstLine));
            var width = Math.Max(columns * _columnSize, counts.Skip(1).Max() * _stripSize);
            var tierSize = level.GetBattlepassStoryTier()?.MinLevel == level.Level ? _tierSize : 0;
            sizes[i] = level.IsInfinite || _cells[i].Kind != BattlepassLevelCell.Kinds.Level
                ? _bannerSize
                : width + _edgeSize + tierSize;
        }
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<BattlepassLevelController> holder) =>
        holder.Item.Setup(_battlepass.Levels.GetLevel(_cells[holder.ItemIndex].Level), _cells[holder.ItemIndex].Kind);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (FindLeftLevel() is var level && level == LeftLevel)
            return;

        LeftLevel = level;
        LeftLevelChanged?.Invoke();
    }

    /// <summary>The list scrolls a level exactly to the edge, where rounding could leave a sliver of the one before.</summary>
    private int FindLeftLevel()
    {
        var edge = Viewport.ScreenArea().Min.X;
        for (var i = 0; i < VisibleHolders.Count; i++)
        {
            if (VisibleHolders[i].Root.ScreenArea().Max.X > edge + 1)
                return _cells[VisibleHolders[i].ItemIndex].Level;
        }

        return 1;
    }
}
