/*
 * Reads the texts, icons and scales of a pet skin from its node and ties the skin to its avatar,
 * from which the ranks and the view are taken. Everything is resolved in the constructor, so the
 * references must already hold the avatars and their views.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The look of a pet: its creature type, name and icons.</summary>
public sealed class PetSkinDescription : Description
{
    private readonly string _icon;
    private readonly string _shinyIcon;
    private readonly string _tooltipIcon;
    private readonly string _shinyTooltipIcon;
    private readonly AvatarViewDescription _avatarView;

    public PetSkinDescription(string id, RawNode node, References references)
        : base(id)
    {
        SkinName = node.GetTerm("skin_name");
        SkinDescription = node.GetTerm("skin_desc");
        // A skin without a shop text of its own shows its ordinary description there, so that one
        // must be read first.
        ShopDescription = node.ContainsKey("shop_desc") ? node.GetTerm("shop_desc") : SkinDescription;
        _icon = node.GetAddress("icon_path");
        _shinyIcon = node.GetAddress("shiny_icon_path");
        _tooltipIcon = node.GetAddress("tooltip_icon_path");
        _shinyTooltipIcon = node.GetAddress("shiny_tooltip_icon_path");
        AvatarDescription = references.Avatars[node.GetString("avatar_id")];
        // Without an entry the scale is 1, which leaves the size as it is.
        UIPetSlotInventoryScale = node.GetFloat("ui_pet_slot_inventory_scale", 1);
        UIPetSlotMergeScale = node.GetFloat("ui_pet_slot_merge_scale", 1);
        // Stops loading here with the skin id in the message, so that readers such as
        // PetModel.RankMax need no null check.
        Ranks = AvatarDescription.Ranks ?? throw new ApplicationException($"References: the avatar of pet skin:'{id}' has no ranks");
        _avatarView = references.AvatarsView[AvatarDescription.AvatarViewId];
    }

    public string SkinName { get; }
    public string SkinDescription { get; }
    public string ShopDescription { get; }
    public AvatarDescription AvatarDescription { get; }

    /// <summary>Those of its creature type; unlike other creatures, a pet always has ranks.</summary>
    public AvatarRanksDescription Ranks { get; }

    public float UIPetSlotInventoryScale { get; }
    public float UIPetSlotMergeScale { get; }

    /// <summary>
    /// Any value other than Female gets the male icon.
    /// </summary>
    public static string GetGenderIcon(Gender gender) => gender == Gender.Female ? "icon/gender_female" : "icon/gender_male";

    public string GetIcon(bool isShiny) => isShiny ? _shinyIcon : _icon;

    public string GetTooltipIcon(bool isShiny) => isShiny ? _shinyTooltipIcon : _tooltipIcon;

    public AvatarViewDescription GetAvatarView() => _avatarView;
}
