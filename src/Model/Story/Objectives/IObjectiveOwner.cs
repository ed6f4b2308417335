using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>What keeps the progress of an objective: a quest subject or the handler of a battle-pass task.</summary>
public interface IObjectiveOwner
{
    World World { get; }

    int Progress { get; }

    /// <summary>Clamps to the objective's amount; an owner that is finished ignores it.</summary>
    void SetProgress(int progress);

    /// <summary>An event has been counted.</summary>
    void OnCounted();
}
