/*
 * Puts together the page about a module: its description and bonuses, a panel that fits its active
 * bonus, the two buttons and a warning. OnInit prepares all bonus panels, and OnShow picks one by
 * the bonus type and remembers it so that OnHide can close it. Panels and buttons then refresh
 * themselves, while the rest, the warning included, is worked out only when the page is shown.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>What a module does, and what a member can do at it.</summary>
public sealed class BuildingModuleInfoPanelController : ClanBuildingPanelController
{
    private const string NoPowerTerm = "ui_clan_no_power";
    private const string NegativeGoldBalance = "ui_clan_negative_gold_balance";
    private const int HoursPerDay = 24;
    private const int SecondsPerHour = 3600;

    [Authored] private Image _icon;
    [Authored] private Text _description;
    [Authored] private SceneObject _tooFarRoot;
    [Authored] private SceneObject _warningInfoRoot;
    [Authored] private Text _warningDescription;
    [Authored] private BonusDescriptionsListController _bonusDescriptions;
    [Authored] private BuildingActiveBonusPutAllButtonController _putAllButton;
    [Authored] private BuildingActiveBonusTakeButtonController _takeButton;
    [Authored] private List<BaseBuildingActiveBonusPanelController> _bonusPanels = [];

    /// <summary>
    /// The panel picked by the last OnShow; null while hidden or if the list has none of the wanted
    /// type.
    /// </summary>
    private BaseBuildingActiveBonusPanelController? _currentPanel;

    public override ClanBuildingPanelType PanelType => ClanBuildingPanelType.ModuleInfo;

    protected override void OnInit()
    {
        foreach (var panel in _bonusPanels)
            panel.Init(Manager);
        _putAllButton.Init(Manager);
        _takeButton.Init(Manager);
        _bonusDescriptions.Init(Manager);
    }

    protected override void OnShow()
    {
        if (Module is not { } module)
            return;

        var (description, bonus) = (module.Description, module.ActiveBonus);
        _icon.SetSprite(description.Icon);
        _description.SetTerm(description.Description);
        _tooFarRoot.SetActive(!CanUse);
        _bonusDescriptions.Setup(description);
        var panelType = GetPanelType(bonus);
        _currentPanel = _bonusPanels.Find(panel => panel.PanelType == panelType);
        // The panel needs a bonus to read from, so it isn't shown without one.
        if (bonus is not null)
            _currentPanel?.Show(Location, Building, module, CanUse);
        // The buttons are called even without a bonus, as their Show is also what hides them.
        _putAllButton.Show(Location, Building, module, CanUse);
        _takeButton.Show(Building, module, CanUse);
        var warning = GetWarning(module);
        _warningInfoRoot.SetActive(warning is not null);
        _warningDescription.SetLocalizedText(warning ?? "");
    }

    protected override void OnHide()
    {
        // Stops the panel's routine, which would otherwise go on redrawing a module that is no
        // longer shown.
        _currentPanel?.Hide();
        _currentPanel = null;
        _putAllButton.Hide();
        _takeButton.Hide();
    }

    /// <summary>
    /// Maps the type from the game data to a panel. No bonus gives None, and a type not listed here
    /// falls back to the default fuel panel, so a new kind needs a line only if it has a panel of
    /// its own.
    /// </summary>
    private static BuildingActiveBonusPanelType GetPanelType(BuildingActiveBonusModel? bonus) => bonus?.Description.Type switch
    {
        null => BuildingActiveBonusPanelType.None,
        "take_gold" => BuildingActiveBonusPanelType.Gold,
        "boost_gold_income" => BuildingActiveBonusPanelType.Dynamite,
        "mine_storage" => BuildingActiveBonusPanelType.MineStorage,
        _ => BuildingActiveBonusPanelType.Default,
    };

    private string? GetWarning(BuildingModuleModel module)
    {
        // Missing power outranks a debt, and a module of tier 0 isn't warned about it.
        if (!Building.HasEnoughElectricity && module.Description.Tier > 0)
            return NoPowerTerm.ToLocalized();
        // Only a negative amount counts as a debt; it is turned positive for the text, so -50 is
        // shown as 50. No bonus means no warning.
        return module.ActiveBonus?.Amount is < 0 and var balance
            ? NegativeGoldBalance.ToLocalized(-balance, TextHelper.ParsTime(GetTimeToPay(-balance), isShort: false))
            : null;
    }

    /// <summary>Seconds, in whole hours; 0 while the mine yields nothing.</summary>
    private double GetTimeToPay(double debt)
    {
        // Production is taken as per day, and the divisor is a double so that small yields don't
        // round down to 0 an hour.
        var perHour = World.Player.ClanBuildingPassiveBonuses.MineProduction / (double)HoursPerDay;
        // With 48 a day the mine yields 2 an hour, so a debt of 5 takes 2.5 hours, rounded up to
        // 3, which gives 10800 seconds.
        return perHour > 0 ? Math.Ceiling(debt / perHour) * SecondsPerHour : 0;
    }
}
