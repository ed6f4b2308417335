using Murvel.Model.Pets;

namespace Murvel.Model.Story;

/// <summary>One line under a pinned objective: an item to get, or a murvel to catch.</summary>
public sealed record QuestSubjectCondition(
    QuestSubjectStackCondition? StackCondition = null,
    QuestSubjectCatchPetCondition? CatchPetCondition = null);

/// <summary>A murvel that the player has to catch first.</summary>
public sealed record QuestSubjectCatchPetCondition(ProtoPetDescription ProtoPet, string AvatarNameTerm);
