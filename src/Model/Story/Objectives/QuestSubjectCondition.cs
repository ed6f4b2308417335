using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Model.Story;

/// <summary>One line under a pinned objective: an item to get, a murvel to catch, or a workplace to build for it.</summary>
public sealed record QuestSubjectCondition(
    QuestSubjectStackCondition? StackCondition = null,
    QuestSubjectCatchPetCondition? CatchPetCondition = null,
    BuildingDescription? MissingBuilding = null);

/// <summary>A murvel that the player has to catch first.</summary>
public sealed record QuestSubjectCatchPetCondition(ProtoPetDescription ProtoPet, string AvatarNameTerm, string? HabitatTerm);
