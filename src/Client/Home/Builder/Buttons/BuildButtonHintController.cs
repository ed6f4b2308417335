using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Says below a draft or building why it can't be built, moved or removed.</summary>
public sealed class BuildButtonHintController : BattleHudPart
{
    [Authored] private Text _text;
    [Authored] private FollowUi _followUi;

    private bool _isStale;

    [NotAuthored]
    public CheckBuilding CheckType { get; private set; }

    /// <summary>Another building is asked about, or the stores have changed.</summary>
    public void Forget() => _isStale = true;

    /// <param name="check">What stands in the way.</param>
    /// <param name="view">The draft, or the selected building.</param>
    public void Show(CheckBuilding check, BuildingController view)
    {
        SetWanted(check != CheckBuilding.Ok);
        _followUi.Follow(view.Transform, Battle.BuilderController.FindNearCorner(view.BuildingDescriptionView));
        if (check == CheckBuilding.Place)
            _text.Term = Battle.BuilderController.DescribeObstacle();
        if (check == CheckType && !_isStale)
            return;
        (CheckType, _isStale) = (check, false);
        if (check == CheckBuilding.WellLevelTooLow)
            _text.SetLocalizedText(GetWellLevelRequirementStr());
        else if (check == CheckBuilding.Price && PriceOf(view) is { } later && !Player.Recipes.CanCraft(later))
            _text.SetLocalizedText("ui_hud_hint_collection_required_player_level".ToLocalized(later.RequiredMinBpLevel));
        else if (check == CheckBuilding.Price)
            _text.SetLocalizedText(MissingMaterials.Describe(
                PriceOf(view), Battle.Location.Builder.StorageInventories, World, isShort: true, later: PriceOfSite(view)));
        else if (check != CheckBuilding.Place)
            _text.Term = GetNotify(check);
    }

    public void Hide()
    {
        SetWanted(false);
        _followUi.Stop();
    }

    protected override void OnInit()
    {
        _followUi.Init(Manager, BattleUi.Container.MainCamera);
        _followUi.EnableForceVisibility();
    }

    protected override void OnDispose() => _followUi.Dispose();

    private static RecipeDescription? PriceOf(BuildingController view) =>
        view.Model is { } built ? built.Description.UpgradeRecipe : view.BuildingDescriptionView.BuildRecipe;

    /// <summary>The card's price has it, too.</summary>
    private static RecipeDescription? PriceOfSite(BuildingController view) =>
        view.Model is null ? (view.BuildingDescriptionView as CollectionBuildingDescription)?.UpgradeRecipe : null;

    private static string GetNotify(CheckBuilding check) => check switch
    {
        CheckBuilding.Limit => "builder_notify_limit",
        CheckBuilding.BlockedByBuilding => "ui_destroy_foundament_button_block",
        CheckBuilding.FreeZone => "ui_build_button_inside_free_zone",
        CheckBuilding.NoInventoryPlace => "ui_notify_inventory_is_full",
        CheckBuilding.SimultaneousConstructionsLimit => "ui_upgrade_furniture_dialog_limit",
        CheckBuilding.WagonNotHome => "ui_upgrade_furniture_dialog_not_at_home",
        CheckBuilding.NotPickable => "builder_notify_not_pickable",
        CheckBuilding.SomethingInside => "builder_notify_not_empty",
        CheckBuilding.Broken => "builder_notify_cant_pick_broken",
        _ => "ui_destroy_build_button_block",
    };

    private string GetWellLevelRequirementStr()
    {
        var fields = Battle.Location.Buildings.CountBuilding(FieldsHelper.FieldBuildingSubType);
        return "ui_farming_well_required_level_universal".ToLocalized(
            FieldsHelper.GetWellTierRequiredForFieldsAmount(References, fields + 1) + 1);
    }
}
