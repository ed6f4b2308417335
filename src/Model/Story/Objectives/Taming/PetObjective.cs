using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>An objective about the pets that pass its filters. A filter that is left out lets every pet pass.</summary>
public abstract class PetObjective(RawNode node, References references) : Objective(node, references)
{
    public CreatureFilter Filter { get; } = new(node, references);

    public IReadOnlyList<string> ProtoPetIds { get; } = node.GetIds<ProtoPetDescription>("proto_pet_ids");

    public IReadOnlyList<PetRatingDescription> PetRatings { get; } = references.PetRatings.Ratings.GetAll(node, "pet_rating_ids");

    /// <summary>The lowest rank that counts.</summary>
    public int Rank { get; } = node.GetInt("pet_rank");

    public bool Matches(PetModel pet) => Matches(pet, pet.Level);

    public virtual bool Matches(PetModel pet, int level) => Filter.Check(pet.CharacterModel, level) && MatchesPet(pet);

    public int CountOwned(World world) => world.Player.Pets.Pets.AllPets.Count(Matches);

    /// <summary>The filters that only a pet can be asked.</summary>
    protected bool MatchesPet(PetModel pet) =>
        pet.Rank >= Rank && ProtoPetIds.Allows(pet.ProtoPetDescription.Id)
            && (PetRatings.Count == 0 || PetRatings.Contains(pet.GetRating()));

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        arguments.CollectAvatarFilterArguments(Filter.Avatars);
        arguments.AddNumber("petRank", Rank);
        arguments.AddNumber("pet_rank", Rank);
        if (ProtoPetIds is [var id, ..])
            arguments.AddTerm("protoPetId", arguments.References.ProtoPets[id].PetSkin.SkinName);
    }
}
