using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Shows what a pet has become: by a rank, against its former stats and works, or by giving way to a better pet.</summary>
public sealed class PetMergeCompleteDialogContext(PetModel sourcePet, BuildingModel? building, LocationModel? location)
    : BuildingDialogContext(PetMergeCompleteDialog.Id, building, location)
{
    public PetModel SourcePet => sourcePet;

    public PetModel? BetterPet { get; init; }

    /// <summary>As they are when the context is made, so make it before the change.</summary>
    public Dictionary<WorkTaskDescription, WorkTaskLevelDescription> OldWorks { get; } = new(sourcePet.WorkTasksForView);

    public BaseStatsModel OldStats { get; } = PetCreationArgsBuilder.CreateCurrentStats(sourcePet);

    public int OldRank { get; } = sourcePet.Rank;
}
