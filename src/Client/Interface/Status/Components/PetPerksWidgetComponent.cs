/*
 * Lists perks as icon rows whose name and text are in the tooltip. Each callback gathers the
 * certain perks and decides whether a random one may follow; SetPerks then fills the list and
 * appends that row last. Dispose releases the list.
 */
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A pet's perks; of one that isn't born yet, also that chance will add one.</summary>
public sealed class PetPerksWidgetComponent(
    InstantiableUiList<TooltipPropertyViewController> items, SceneObject parent, SceneObject? emptyPlaceholder) : StatusWidgetComponent
{
    public override void OnSetPetModelOrNull(PetModel? pet) =>
        SetPerks(pet?.CharacterModel.Perks.DisplayPerks ?? [], null, fromShop: false);

    /// <summary>
    /// An unexplored species passes an empty list, which also suppresses the random row, so nothing
    /// about its perks shows.
    /// </summary>
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) =>
        SetPerks(Codex.CheckExplored(codexPet) ? codexPet.PetSkin.AvatarDescription.DisplayPerks : [], codexPet.PetSkin, fromShop: false);

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        var (skin, given) = (context.Preset.PetSkin, context.Preset.Perks);
        // Union drops a given perk that the species already has. A preset with perks of its own
        // passes null, so no random row is promised.
        SetPerks([.. skin.AvatarDescription.DisplayPerks.Union(given)], given.Count == 0 ? skin : null, context.FromShop);
    }

    public override void Dispose() => items.Dispose();

    /// <summary>
    /// The rarity of the species selects only the text; the random row itself is coloured as
    /// Common.
    /// </summary>
    private static string GetRandomPerkTerm(PetSkinDescription skin) => skin.GetAvatarView().Rarity switch
    {
        Rarity.Rare => "ui_random_perk_rare_description",
        Rarity.Epic => "ui_random_perk_epic_description",
        Rarity.Mythic => "ui_random_perk_mythic_description",
        _ => "ui_random_perk_common_description",
    };

    private static void ShowPerk(TooltipPropertyViewController row, string name, string text, string icon, Rarity rarity, bool fromShop)
    {
        var color = StatusWidgetBuiltinColors.GetPerkIconColor(fromShop);
        var background = StatusWidgetBuiltinColors.GetPerkBackgroundColor(rarity, fromShop);
        row.SetIcon(icon, color);
        row.SetBackgroundColor(background);
        row.SetLocalizedDescription("");
        row.SetTooltipModel(new SimpleTooltipModel(name) { Contexts = { new(text, icon, color.ToVector(), background.ToVector()) } });
    }

    /// <param name="perks">Those that are certain.</param>
    /// <param name="randomPerkOf">The species that gets one more by chance.</param>
    /// <param name="fromShop">Chooses the colours.</param>
    private void SetPerks(IReadOnlyList<PerkDescription> perks, PetSkinDescription? randomPerkOf, bool fromShop)
    {
        // The parent is hidden only when a placeholder can take its place; without one it is left
        // as it is.
        if (emptyPlaceholder is not null)
        {
            emptyPlaceholder.SetActive(perks.Count == 0);
            parent.SetActive(perks.Count > 0);
        }

        items.Fill(perks, (row, perk) =>
            ShowPerk(row, perk.Name.ToLocalized(), perk.GetFormattedDescription(World), perk.Icon, perk.Rarity, fromShop));
        if (randomPerkOf is null || perks.Count == 0)
            return;

        // Fill covers only the certain perks, so one more row is needed before it can be indexed:
        // with two perks, three rows are prepared and items[2] becomes the random one.
        items.PreparePrefabsCountIfNeeded(perks.Count + 1);
        var text = GetRandomPerkTerm(randomPerkOf).ToLocalized();
        ShowPerk(items[perks.Count], "ui_random_perk_name".ToLocalized(), text, "UI_Murvel_Perks/IconPerkQuestion", Rarity.Common, fromShop);
    }
}
