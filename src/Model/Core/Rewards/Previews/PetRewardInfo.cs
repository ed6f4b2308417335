/*
 * Builds one entry from the pet preset, taking the name and rarity from the skin's avatar view.
 * The shiny icon is used for a Shiny value of 1 or more and for a premium preset.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows the pet that a preset makes.</summary>
[TypeKey<IRewardInfo>("pet")]
public sealed class PetRewardInfo(PetReward reward, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild)
    {
        var preset = world.References.PetsPresets[reward.PetPresetId];
        var view = preset.PetSkin.GetAvatarView();
        yield return new SingleRewardInfo(preset.Id, 1, world)
        {
            SpriteId = preset.PetSkin.GetIcon(isShiny: preset.Shiny >= 1 || preset.IsPremium),
            Name = view.Name,
            Rarity = view.Rarity,
            ShowAmount = false,
        };
    }
}
