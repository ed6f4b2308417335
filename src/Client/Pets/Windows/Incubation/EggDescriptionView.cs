/*
 * Fills the description of the egg that the chosen recipe gives. SetRecipe stores the recipe and
 * calls Refresh, which redraws everything; OnBind has the same Refresh follow production and the
 * VIP state, since both can alter what is shown. ShowCraftTime adds the hatching time and a
 * tooltip with what VIP saves. The tooltips are set up once in OnInit.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Pets;

/// <summary>What is known of an egg: who may be in it, the DNA that comes with that, and how long it takes.</summary>
public sealed class EggDescriptionView : WorkbenchPart
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private CellRarityController _backgroundRarityView;
    [Authored] private TooltipRarityController _rarityController;
    [Authored] private Text _tierText;
    [Authored] private Text _rewardDescription;
    [Authored] private SceneObject _murvelsRoot;
    [Authored] private GachaRewardCell _murvelPrefab;
    [Authored] private Text _dnaRewardValueText;
    [Authored] private TooltipProviderController _dnaTooltipController;
    [Authored] private TooltipProviderController _murvelRewardTooltipController;
    [Authored] private DescriptionItemController _eggCraftTimeController;

    private InstantiableUiList<GachaRewardCell> _murvels = null!;
    private RecipeDescription? _recipe;

    public void SetRecipe(RecipeDescription recipe)
    {
        _recipe = recipe;
        Refresh();
    }

    protected override void OnInit()
    {
        _murvels = new(_murvelPrefab, _murvelsRoot, Manager);
        _dnaTooltipController.Setup(() =>
            TooltipModel.BuildFromTermText("ui_incubator_tooltip_DNA_name", "ui_incubator_tooltip_DNA_description", World));
        // The function reads _recipe when it is called, so one setup serves all later recipes. It
        // returns null when there is no recipe or its result is not an egg.
        _murvelRewardTooltipController.Setup(() => _recipe is not null && World.References.InventoryStacks[_recipe.ResultId].PetEggDescription is { } egg
            ? new IncubatorMurvelRewardTooltipModel(egg)
            : null);
    }

    protected override void OnBind()
    {
        FollowProduction();
        Follow(World.Player.Vips.Global, nameof(VipModel.OnActiveChanged), Refresh);
    }

    protected override void Refresh()
    {
        // All three are needed: a recipe, a workbench and a result that is an egg. If one is
        // missing, the view keeps what it showed before.
        if (_recipe is null || Regular is null
            || World.References.InventoryStacks[_recipe.ResultId] is not { PetEggDescription: { } egg } item)
            return;

        var player = World.Player;
        var habitats = string.Join(", ", egg.Habitats.Select(static term => term.ToLocalized()));
        _icon.SetSprite(item.Sprite);
        _title.SetTerm(item.GetName(player.BattlepassLevel));
        var rarity = item.GetRarity(player.BattlepassLevel);
        _backgroundRarityView.Setup(rarity);
        _rarityController.Setup(rarity);
        _tierText.ShowText("ui_tooltip_tier".ToLocalized(item.GetTier(player.BattlepassLevel)));
        // The length is that of the joined text, so 0 means that the egg names no habitats and
        // gets a general description. Otherwise the names, parted by commas, are put into the
        // item's own text.
        _rewardDescription.SetLocalizedText(
            habitats.Length == 0 ? "mur_egg_fake_description".ToLocalized() : item.Description.ToLocalized(habitats));
        // Each possible pet is shown according to whether the player's codex has its species
        // explored.
        _murvels.Fill(egg.Reward.Items, (cell, entry) => cell.Show(
            GachaOpenRewardItem.SpawnEggPreset(entry.PetPreset, player.Codex.Pets.GetPetModel(entry.PetPreset.PetSkin).CheckExplored())));
        var next = player.Pets.PetIncubator.PeekRewardItem(egg);
        // Equal bounds give one number: 5 and 5 show "5", while 5 and 8 show "5 - 8". If nothing
        // could be peeked, both sides are null and equal, and the text is empty.
        _dnaRewardValueText.Value =
            next?.DnaAmountMin == next?.DnaAmountMax ? $"{next?.DnaAmountMin}" : $"{next?.DnaAmountMin} - {next?.DnaAmountMax}";
        ShowCraftTime(Regular, _recipe);
    }

    private void ShowCraftTime(RegularWorkbench incubator, RecipeDescription recipe)
    {
        var vip = World.Player.Vips.Global;
        var (plain, effective) = (incubator.Description.GetCraftTime(recipe.Id), incubator.GetRecipeTime(recipe.Id));
        // With VIP active the effective time already includes it; without, the time is estimated
        // from the plain one. A plain time of 600 and a denominator of 2 give 300. A VIP without
        // an egg bonus divides by 1 and saves nothing.
        var withVip = vip.IsActive ? effective : plain / (vip.Description.EggCraft?.CraftTimeDenominator ?? 1);
        var time = TextHelper.ParsTime(effective, isShort: false);

        // An incubator knows no time for the eggs that are beyond it.
        _eggCraftTimeController.Owner.SetActive(plain > 0);
        // Green marks a time that is shown with VIP active.
        var row = RowOf("craft_time", vip.IsActive ? TooltipProperty.ColorizeGreenFormat.SafeFormat(time) : time);
        _eggCraftTimeController.SetupSimple((TooltipProperty)row.Values[0], isDiffMode: false, colorized: false);
        // The tooltip takes the plain time and the time saved, not the shortened time: 600 and 300
        // in the case above.
        _eggCraftTimeController.SetVipTooltip(
            Manager, new VipTooltipModel("pet_incubator_craft_time", VipRowOf(plain), VipRowOf(plain - withVip), World));
    }

    private TooltipPropertyList VipRowOf(double seconds) =>
        RowOf("vip_pets_egg_craft_time", TextHelper.ParsTime(seconds, isShort: false));

    /// <summary>
    /// Makes a new list with a single row, which is why ShowCraftTime can take Values[0].
    /// </summary>
    private TooltipPropertyList RowOf(string kind, string time)
    {
        var rows = new TooltipPropertyList(World);
        rows.Add(kind, time);
        return rows;
    }
}
