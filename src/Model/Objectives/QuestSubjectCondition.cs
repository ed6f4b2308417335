namespace Murvel.Model.Objectives;

/// <summary>One line under a pinned objective: an item to get, or a murvel to catch.</summary>
// Awaits ResourceNode: StackCondition and CatchPetCondition.
public sealed record QuestSubjectCondition;
