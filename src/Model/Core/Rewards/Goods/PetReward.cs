/*
 * Gives the pet to the world's player, whatever entity the reward is awarded to. An empty preset
 * id gives the empty result and never reaches the pet collection. The top-up flag and both labels
 * are passed along with the preset, and a label that the data leaves out becomes "unknown_reward".
 */
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Gives the player a pet that is made from a preset.</summary>
[TypeKey<IReward>("pet")]
public sealed class PetReward(RawNode node) : Reward(node)
{
    private const string UnknownSource = "unknown_reward";

    public string PetPresetId { get; } = node.GetId<PetPresetDescription>("pet_id");

    public bool TopUpOffer { get; } = node.GetBool("top_up_offer");

    public string Via { get; } = node.GetString("via", UnknownSource);

    public string AnalyticsPlace { get; } = node.GetString("analytics_place", UnknownSource);

    public override IRewardResult Award(IEntity entity, World world) => PetPresetId.Length == 0
        ? EmptyResult
        : new PetRewardResult(Type, world.Player.Pets.Pets.AddPetFromReward(PetPresetId, TopUpOffer, Via, AnalyticsPlace));
}
