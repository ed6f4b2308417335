namespace Murvel.Model.Story;

/// <summary>Gives the lines under a pinned objective that say what is still missing.</summary>
public interface IConditionsProvider
{
    /// <summary>The next <see cref="GetConditions"/> may give other lines.</summary>
    bool IsConditionsDirty { get; }

    /// <summary>Grows whenever the lines are out of date. Several readers refresh them, so the flag doesn't reach each one.</summary>
    int ConditionsVersion { get; }

    /// <summary>Null for a kind that has no such lines.</summary>
    IReadOnlyList<QuestSubjectCondition>? GetConditions();
}
