/*
 * Shows a building under construction with its new cells or recipes, and offers to finish it at
 * once for a price. Show stores the building and opens the dialog; OnShow fills the fixed parts
 * and starts FollowConstruction, which updates time, price and bar each second and hides the
 * dialog at the end. The skip button closes the dialog and leaves the payment to DonutDealer,
 * whose callback stops the construction.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>A building that is under construction: what it will bring, how long that takes, and the price of not waiting.</summary>
[TypeKey<DialogController>("upgrade_furniture_info")]
public sealed class UpgradeBuildingInfoDialogController : ModalDialogController
{
    [Authored] private Button _skipButton;
    [Authored] private ProgressBar _progressBar;
    [Authored] private Image _icon;
    [Authored] private Text _header;
    [Authored] private Text _description;
    [Authored] private Text _timer;
    [Authored] private Text _price;
    [Authored] private SceneObject _storagePanel;
    [Authored] private Text _storageSlotsCounter;
    [Authored] private TagCellItemView _storageTag;
    [Authored] private SceneObject _researchItemsRoot;
    [Authored] private TooltipItemCell _researchItemPrefab;

    private InstantiableUiList<TooltipItemCell> _researchItems = null!;
    private BuildingModel? _building;

    private World World => _manager.RunningWorld;

    private bool IsWagon => _building is ContainerBuildingModel { Description.ContainerType: ContainerType.Wagon };

    public void Show(BuildingModel building)
    {
        _building = building;
        Show();
    }

    protected override void OnInit()
    {
        _researchItems = new(_researchItemPrefab, _researchItemsRoot, _manager);
        Listen(_skipButton, nameof(Button.Clicked), OnSkipFullClick);
    }

    /// <summary>It keeps its building when it closes, since the way back from the shop opens it again.</summary>
    protected override void OnShow()
    {
        if (_building is not { Description: var tier } building)
            return;
        // Tier 0 is a new building, so it gets the header for building; higher tiers get the one
        // for upgrading. A wagon has its own in either case.
        var header = tier.Tier > 0 ? "ui_upgrade_furniture_dialog_header_format" : "ui_build_furniture_dialog_header_format";
        _header.SetLocalizedText(IsWagon ? "ui_upgrade_wagon_dialog_header".ToLocalized() : header.ToLocalized(tier.GetNameWithLevel()));
        _icon.SetSprite(tier.View.Sprite);

        // Scaffolds are passed over when looking for the previous tier, so 20 cells after a tier
        // of 12 give 8. A container's first tier counts all its cells, and a building that is no
        // container gives 0.
        var (container, newCells) = (tier as ContainerBuildingDescription, BuildingTexts.CountNewCells(tier));
        var text = tier.View.UpgradeDescription;
        // The number put into the text is the new cells for a container and the level for anything
        // else.
        _description.ShowText(text.Length > 0 ? text.ToLocalized(container is null ? tier.Tier + 1 : newCells) : null);
        _storagePanel.SetActive(container is not null);
        _storageSlotsCounter.Value = $"+{newCells}";
        _storageTag.ShowTag((building as ContainerBuildingModel)?.Inventories.Cells.FirstOrDefault()?.Tag ?? "");

        var recipes = GetWhatsNew(building);
        _researchItems.Fill(recipes, ShowRecipe);
        _researchItemsRoot.SetActive(recipes.Count > 0);
        Run(FollowConstruction(building));
    }

    /// <summary>
    /// Ends FollowConstruction, which would otherwise go on updating and later hide the dialog,
    /// even if it had been opened for another building by then.
    /// </summary>
    protected override void OnHide() => StopAll();

    /// <summary>
    /// Takes the workbench's recipes, minus those of the previous tier. If the old tier has A and B
    /// and the new one A, B and C, only C is left, and only if the player can craft it. A first
    /// tier lists its recipes without that check. Anything that isn't a workbench gives an empty
    /// list, which hides the panel.
    /// </summary>
    private List<RecipeDescription> GetWhatsNew(BuildingModel building)
    {
        var recipes = (building as WorkbenchBuildingModel)?.Workbench.Description.Recipes.AsEnumerable() ?? [];
        if (BuildingTexts.FindPreviousTier(building.Description) is WorkbenchBuildingDescription previous)
            recipes = recipes.Except(World.References.Workbenches[previous.Workbench].Recipes).Where(World.Player.Recipes.CanCraft);
        // ShowRecipe looks the result up by its id, so recipes whose result is no known stack must
        // be left out.
        return [.. recipes.Where(recipe => World.References.InventoryStacks.ContainsKey(recipe.ResultId))];
    }

    private void ShowRecipe(TooltipItemCell cell, RecipeDescription recipe)
    {
        var item = World.References.InventoryStacks[recipe.ResultId];
        cell.Show(item.Sprite, item.GetRarity(World.Player.BattlepassLevel), 1, () => TooltipModel.BuildFromRecipe(recipe, 1, null, World));
        cell.ShowName(item.GetName(World.Player.BattlepassLevel));
    }

    private IEnumerator FollowConstruction(BuildingModel building)
    {
        // The body runs before the first check, so the texts are filled even if no time remains.
        do
        {
            var (remaining, total) = (building.GetConstructionRemainingTime(), building.GetConstructionTime());
            building.CheckConstructionRemainingPrice(World.Player, out var state);
            _timer.SetTimePeriod(remaining);
            _price.SetNumber(state.Price);
            // The bar grows as the remaining time falls. A total of 0 counts as finished, which
            // avoids dividing by it.
            _progressBar.Value = total > 0 ? 1 - (float)(remaining / total) : 1;
            yield return Wait.Seconds(1);
        }
        while (building.GetConstructionRemainingTime() > 0);

        Hide();
    }

    private void OnSkipFullClick()
    {
        if (!IsShow || _building is not { } building)
            return;
        // The dialog closes before the payment starts. The callback holds this building itself, so
        // showing another one in the meantime doesn't change which is finished.
        Hide();
        _manager.DialogsManager.DonutDealer.Handle(
            IsWagon ? "skip_wagon_construction" : "skip_building_construction", World.Player.Description.SkipBuildingUpgradeTimePrice,
            () => ProcessSkipFull(building),
            new()
            {
                IsStillWanted = building.IsUnderConstruction,
                ModalDialogId = DialogId, Seconds = building.GetConstructionRemainingTime(), AnalyticsSubItem = building.Description.Id,
            });
    }

    private void ProcessSkipFull(BuildingModel building)
    {
        building.StopConstruction();
        // The way back from the shop may have opened the dialog again, so it is hidden a second
        // time.
        Hide();
    }
}
