/*
 * Adds one to the saved amount when the player gains a pet whose species is listed in the
 * description. It listens to the player's pet collection rather than to the bus it is given. The
 * description shares the key "add_pet", by which Achievement finds this model.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the pets of listed species that the player gains.</summary>
[TypeKey<AchievementSubjectModel>("add_pet")]
public sealed class AddPetAchievementSubjectModel(AddPetAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<AddPetAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Pets.Pets.PetAdded += OnPetAdded;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Pets.Pets.PetAdded -= OnPetAdded;

    private void OnPetAdded(PetModel pet)
    {
        // An empty list matches no pet, so nothing would count.
        if (Description.ProtoPetIds.Contains(pet.ProtoPetDescription.Id))
            Add(1);
    }
}

/// <summary>The keys of <see cref="AddPetAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("add_pet")]
public sealed class AddPetAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public IReadOnlyList<string> ProtoPetIds { get; } = node.GetIds<ProtoPetDescription>("proto_pet_ids");
}
