using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The buttons under a recipe: they make it at once or queue it, or say why they can't.</summary>
public sealed class DescriptionButtonsPanelController : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private Text _buttonText;

    /// <summary>
    /// The main key, without a cap. It makes things by hand; at a workbench it only takes them, so that one press too many spends nothing.
    /// </summary>
    [Authored] private SceneObject _mainKey;
    [Authored] private Button _selectWbButton;
    [Authored] private Text _selectWbButtonText;

    /// <summary>It is the main button while nothing can be made.</summary>
    [Authored] private SceneObject _selectWbKey;
    [Authored] private TooltipProviderController _warningRoot;
    [Authored] private Text _warningLabel;
    [Authored] private UpgradeBuildingButtonController _upgradeFurnitureButton;

    /// <summary>At a workbench: a held button queues one after the other.</summary>
    [Authored] private SceneObject _holdInfo;

    /// <summary>At a field: what becomes of the harvest. A warning takes its place.</summary>
    [Authored] private SceneObject _takeResultInfo;

    private RecipeDescription? _recipe;
    private bool _longTermOperationRequested;
    private bool _upgradeButtonBlinkedOnce;
    private bool _isBlockedByCraftingAnimation;

    /// <summary>The player wants to go to the workbench of that sub type.</summary>
    public event Action<string>? OnWorkbenchSelected;

    /// <summary>Something was made by hand; tells the term of its name.</summary>
    public event Action<string>? OnAnimateCraft;

    private CraftVerdict Verdict => _recipe is null ? new() { HidesCraftButton = true } : CraftVerdict.Of(RulesFor(_recipe));

    public void SetRecipe(RecipeDescription? recipe)
    {
        _recipe = recipe;
        Refresh();
    }

    public void SetBlockedByCraftingAnimation(bool isBlocked)
    {
        _isBlockedByCraftingAnimation = isBlocked;
        Refresh();
    }

    protected override void OnInit()
    {
        _upgradeFurnitureButton.Init(Manager);
        OnClick(_button, OnCraftButtonClick);
        Listen(_selectWbButton, nameof(Button.Clicked), () => OnWorkbenchSelected?.Invoke(_recipe?.ProducedAtWorkbenchBuilding?.SubType ?? ""));
    }

    protected override void OnBind()
    {
        FollowStorage();
        FollowProduction();
        Follow(Location.Builder, nameof(IBuilderModel.OnBuildingUpgrade), (BuildingModel _, BuildingModel _) => Refresh());
        if (Building is null)
            Follow(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), Refresh);
    }

    protected override void OnHide()
    {
        if (_longTermOperationRequested)
            World.Player.DemandingSave.SetLogicSave();
        (_recipe, _longTermOperationRequested, _upgradeButtonBlinkedOnce, _isBlockedByCraftingAnimation) = (null, false, false, false);
    }

    protected override void Refresh()
    {
        var verdict = Verdict;
        _button.Owner.SetActive(!verdict.HidesCraftButton);
        _button.SetBlocked(_isBlockedByCraftingAnimation ? "ui_craft_blocked_busy".ToLocalized() : verdict.ButtonTip ?? verdict.Refusal);
        _buttonText.Term = _recipe?.RecipeType switch
        {
            RecipeType.Field => "ui_craft_sow_button",
            RecipeType.Egg => "ui_craft_hatch_button",
            RecipeType.Workbench => "ui_craft_queue_button",
            _ => "ui_craft_button",
        };
        _selectWbButton.Owner.SetActive(verdict.SelectWorkbenchTerm is not null);
        _selectWbButtonText.SetTerm(verdict.SelectWorkbenchTerm);
        _warningRoot.Owner.SetActive(verdict.IsWarning && !_isBlockedByCraftingAnimation);
        _holdInfo.SetActive(_recipe?.RecipeType == RecipeType.Workbench && !verdict.HidesCraftButton);
        _takeResultInfo.SetActive(Building?.Workbench is FieldWorkbench && !_warningRoot.Owner.ActiveSelf);
        _warningLabel.SetLocalizedText(verdict.Refusal ?? "");
        _warningRoot.Setup(verdict.TooltipTerm is { } term ? TooltipModel.BuildFromText("", term.ToLocalized(), World) : null);

        var toUpgrade = verdict.OffersUpgrade && _recipe is not null ? CraftRules.FindWorkbench(_recipe, Location, Building) : null;
        _upgradeFurnitureButton.SetBuildingBlinkOnce(Location, toUpgrade, !_upgradeButtonBlinkedOnce);
        _upgradeButtonBlinkedOnce |= toUpgrade is not null;
        _selectWbKey.SetActive(verdict.HidesCraftButton);
        _mainKey.SetActive(Building is null);
    }

    private void OnCraftButtonClick()
    {
        if (_recipe is not { } recipe || _isBlockedByCraftingAnimation || RulesFor(recipe).Craft() is not null)
            return;
        if (recipe.RecipeType == RecipeType.Simple)
            CelebrateHandicraft(recipe);
        else
        {
            Manager.AnalyticsManager.SendProduction(recipe.Id);
            _longTermOperationRequested = true;
        }
        Refresh();
    }

    private CraftRules RulesFor(RecipeDescription recipe) => new(World, Location, Building, recipe);

    private void CelebrateHandicraft(RecipeDescription recipe)
    {
        Manager.SoundManager.PlaySound(UiSounds.CraftSuccess);
        Manager.AnalyticsManager.SendCraft(recipe.Id);
        OnAnimateCraft?.Invoke(World.References.InventoryStacks[recipe.ResultId].GetName(World.Player.BattlepassLevel));
    }
}
