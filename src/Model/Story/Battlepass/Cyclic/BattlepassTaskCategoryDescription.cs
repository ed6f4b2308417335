using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The rhythm of one kind of a season's tasks: daily, weekly or once.</summary>
public sealed class BattlepassTaskCategoryDescription : Description
{
    public const string Daily = "bp_cyclic_task_category_daily";
    public const string Weekly = "bp_cyclic_task_category_weekly";
    public const string Once = "bp_cyclic_task_category_once";
    public const int MaxTaskCount = 2;

    public static readonly IReadOnlyList<string> CyclicIds = [Daily, Weekly, Once];

    public BattlepassTaskCategoryDescription(string id, RawNode node)
        : base(id)
    {
        DurationInHours = node.GetInt("duration_in_hours");
        TaskCount = node.GetInt("task_count");
        node.Require(TaskCount <= MaxTaskCount, "task_count", $"a category has at most {MaxTaskCount} slots");
        RerollCount = node.GetInt("reroll_count");
        SameTypeTasks = node.GetBool("same_type_tasks");
        UseForWeeklyPushes = node.GetBool("use_for_weekly_pushes");
        var view = node.TryGetNode("view");
        View = new BattlepassTaskCategoryViewDescription(view.GetTerm("name"), view.GetString("period_panel_tutorial_highlight_id"));
    }

    /// <summary>The length of a period; 0 or less for the whole season.</summary>
    public int DurationInHours { get; }

    public int TaskCount { get; }

    /// <summary>Rerolls a period.</summary>
    public int RerollCount { get; }

    /// <summary>Both slots may hold tasks of one kind.</summary>
    public bool SameTypeTasks { get; }

    public bool UseForWeeklyPushes { get; }

    public BattlepassTaskCategoryViewDescription View { get; }
}

/// <summary>How the window shows a category.</summary>
public sealed record BattlepassTaskCategoryViewDescription(string Name, string PeriodPanelTutorialHighlightId);
