using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A kind of job that a building offers to workers.</summary>
public sealed class WorkTaskDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Every pet may take the job, also without a level in it.</summary>
    public bool EnabledForAll { get; } = node.GetBool("enabled_for_all");

    public int Priority { get; } = node.GetInt("priority");

    /// <summary>Added to the priority while the player works there.</summary>
    public int PlayerAddPriority { get; } = node.GetInt("player_add_priority");

    /// <summary>Places for workers at one building.</summary>
    public int TasksCount { get; } = node.GetInt("tasks_count", 1);

    /// <summary>Further places for those who help the player.</summary>
    public int HelpTasksCount { get; } = node.GetInt("help_tasks_count");

    public WorkTaskBehaviourDescription Behaviour { get; } = new(node.GetNode("behaviour"));

    public WorkTaskViewDescription View { get; } = new(node.GetNode("view"));
}
