/*
 * Lists a building's defence posts, grouped so that posts of one type share a row with a marker
 * for each. The panel fills the rows, each row fills its markers, and a click travels back through
 * Selected to the panel, which opens the window of a post. A building without posts shows instead
 * the kinds its next tier brings, as rows that cannot open anything.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The posts of a building, one row for those of a kind.</summary>
public sealed class ClanBuildingDefenceSlotsPanelController : ClanBuildingPanelController
{
    [Authored] private ClanBuildingDefenceSlotPanelController _slotPrefab;
    [Authored] private SceneObject _slotsRoot;
    [Authored] private Text _description;
    [Authored] private SceneObject _tooFarRoot;
    [Authored] private Image _buildingIcon;
    [Authored] private BonusDescriptionsListController _bonusDescriptions;

    private SelectableUiList<ClanBuildingDefenceSlotPanelController, DefenceSlot> _slots = null!;

    public override ClanBuildingPanelType PanelType => ClanBuildingPanelType.DefenceSlots;

    /// <summary>The posts that the building gets with its next tier.</summary>
    private IEnumerable<BuildingDefenceSlotDescription> NextSlots =>
        (Building.Description.NextTier as ClanBuildingDescription)?.DefenceSlots.Values.Distinct()
            .Select(id => Manager.RunningWorld.References.BuildingDefenceSlotDescriptions[id]) ?? [];

    protected override void OnInit()
    {
        _slots = new(_slotPrefab, _slotsRoot, Manager);
        // The location and building are read on the click, so one subscription serves whichever
        // building the panel shows later.
        _slots.Selected += slot => Manager.DialogsManager.ShowFullscreenDialog(new DefenceSlotDialogContext(slot, Location, Building));
        _bonusDescriptions.Init(Manager);
    }

    protected override void OnShow()
    {
        _description.SetTerm(Building.Description.View.Description);
        _tooFarRoot.SetActive(!CanUse);
        _buildingIcon.SetSprite(Building.Description.View.Sprite);
        _bonusDescriptions.Setup(Building, isUpgrade: false, isDefence: true);
        // Three posts of types A, A and B give two rows, with two markers and one; a row takes its
        // name and icon from the first post of its group. With no posts, each distinct id of the
        // next tier gives one row with an empty list, and a last tier gives no rows.
        if (Building.DefenceSlots.Count > 0)
            _slots.Fill(
                Building.DefenceSlots.Values.GroupBy(static slot => slot.Description.Type),
                static (view, kind) => view.Setup(kind.First().Description, [.. kind]));
        else
            _slots.Fill(NextSlots, static (view, kind) => view.Setup(kind, []));
    }
}

/// <summary>The posts of one kind, with a mark for each that is held.</summary>
public sealed class ClanBuildingDefenceSlotPanelController : ControllerBase, ISelectableUiElement<DefenceSlot>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _nameLabel;
    [Authored] private ClanBuildingDefenceSlotToggleController _markerPrefab;
    [Authored] private SceneObject _markersRoot;
    [Authored] private BonusDescriptionsListController _bonusDescriptions;

    private InstantiableUiList<ClanBuildingDefenceSlotToggleController> _markers = null!;
    /// <summary>
    /// The post that a click opens; null for a row of posts still to come, whose clicks are
    /// ignored.
    /// </summary>
    private DefenceSlot? _slot;

    public event Action<DefenceSlot>? Selected;

    public void Init(GameManager manager)
    {
        _bonusDescriptions.Init(manager);
        _markers = new(_markerPrefab, _markersRoot, manager);
        Listen(_button, nameof(Button.Clicked), () =>
        {
            if (_slot is not null)
                Selected?.Invoke(_slot);
        });
    }

    /// <param name="slots">None of a kind that is still to come.</param>
    public void Setup(BuildingDefenceSlotDescription kind, List<DefenceSlot> slots)
    {
        // The first post stands for the whole row, whether or not somebody holds it, so a click on
        // a row of three opens the first of them.
        _slot = slots.FirstOrDefault();
        _icon.SetSprite(kind.IsMelee ? "icon/sword" : "icon/bow");
        _nameLabel.SetTerm(kind.Name);
        // Free posts get a marker too, so the number of markers is the number of posts and not of
        // defenders.
        _markers.Fill(slots, static (marker, slot) => marker.Show(slot.HasCharacter, slot.Description.IsMelee));
        _bonusDescriptions.Setup(kind);
    }
}

/// <summary>One post, and whether somebody stands there.</summary>
public sealed class ClanBuildingDefenceSlotToggleController : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _occupiedMelee;
    [Authored] private SceneObject _occupiedRanged;

    public void Show(bool isOccupied, bool isMelee)
    {
        // At most one mark is on: an occupied melee post lights the first, an occupied ranged one
        // the second, and a free post neither.
        _occupiedMelee.SetActive(isOccupied && isMelee);
        _occupiedRanged.SetActive(isOccupied && !isMelee);
    }
}
