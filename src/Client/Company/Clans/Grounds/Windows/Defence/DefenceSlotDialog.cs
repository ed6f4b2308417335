/*
 * Runs the window of one defence post beside the player's backpack. OnShow makes one
 * DefenceSlotEquipHelper for the opened post and hands it to the drag handler, the gear cells, the
 * fuel cell and the backpack, so they judge stacks by the same rules. Changes of gear or holder
 * lead to UpdateVisual, while a routine renews the status line each second. OnHide stops the
 * routine and drops the helper, so a window opened again starts with a fresh one.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>A post of the clan base: who holds it, with what, and for how long. The player takes it, and equips the own one.</summary>
[TypeKey<DialogController>(DefenceSlotDialog.Id)]
public sealed class DefenceSlotDialog : BackpackDialog<DefenceSlotDialogContext>
{
    public const string Id = "defence_slot";

    private const string WeaponTag = "weapon";

    /// <summary>What the post is, while nobody holds it.</summary>
    [Authored] private SceneObject _defenceSlotHeaderRoot;
    [Authored] private Text _defenceSlotTitle;
    [Authored] private Image _defenceSlotHeaderIcon;
    [Authored] private BonusDescriptionsListController _defenceSlotStatsList;
    [Authored] private RenderTextureImage _renderTextureImage;

    /// <summary>Who holds it.</summary>
    [Authored] private SceneObject _topPanelRoot;
    [Authored] private Text _nameLabel;
    [Authored] private Text _healthAmount;
    [Authored] private Button _assignButton;
    [Authored] private StatsController _stats;
    [Authored] private SceneObject _statusRoot;
    [Authored] private Text _statusLine;
    [Authored] private SceneObject _redBg;
    [Authored] private DefenceSlotFuelCellController _defenceSlotFuel;

    /// <summary>The name of each one's object is the tag of its cell.</summary>
    [Authored] private InventoryCellController[] _cells = [];

    /// <summary>
    /// A scratch model that GetHealth loads with the post's numbers each time; it is no character's
    /// live health.
    /// </summary>
    private readonly HealthStatModel _healthFormula = new(new HealthStatData());
    private UI3DSceneController _ui3dSceneController = null!;
    /// <summary>
    /// Exists only between OnShow and OnHide; while it is null, UpdateVisual and UpdateStatusLine
    /// return at once.
    /// </summary>
    private DefenceSlotEquipHelper? _equipHelper;
    private Routine? _refreshing;

    private DefenceSlot? Slot => Context.DefenceSlot;

    private ClanPvPDefenceSlotDescription Rules => World.References.ClanPvPDescription.DefenceSlot;

    protected override DialogContext MakeDefaultContext() => new DefenceSlotDialogContext(null, null, null);

    protected override void OnInit()
    {
        _ui3dSceneController = UI3DSceneController.Create(_manager, _renderTextureImage);
        _defenceSlotFuel.Init(_manager);
        _defenceSlotStatsList.Init(_manager);
        _stats.Init(_manager);
        Listen(_stats, nameof(_stats.OnSelected), () => _manager.UiManager.InventoryViewModel.SetSelected(null));
        Listen(_assignButton, nameof(Button.Clicked), OnAssignButtonClick);
    }

    protected override void OnDispose() => _ui3dSceneController.Dispose();

    protected override void OnShow()
    {
        _ui3dSceneController.Show();
        // A context without post, location or building, such as the default one, leaves the helper
        // and the routine unset, which is why OnHide must cope with both being null.
        if (Slot is not { } slot || Context is not { Location: { } location, Building: { } building })
            return;

        // Must come before the lines below, which pass the helper on. It also remembers what the
        // player has already confirmed, so that memory lasts for one opening of the window.
        _equipHelper = new DefenceSlotEquipHelper(_manager, location, building, slot);
        DragDropHandler = new DefenceSlotDragDropHandler(_manager, _equipHelper, (Rect)_renderTextureImage.Transform);
        foreach (var view in _cells)
        {
            // Matches each view to a cell by name: a view whose object is called "weapon" gets the
            // cell tagged "weapon". If no tag fits, the view is given null.
            var cell = slot.EquipInventories.InventoryParts[0].Cells.FirstOrDefault(cell => cell.Tag == view.Owner.Name);
            view.Init(_manager, slot.EquipInventories, cell, new GearValidator(_equipHelper));
        }

        _defenceSlotStatsList.Setup(slot.Description);
        _defenceSlotTitle.SetTerm(slot.Description.Name);
        _defenceSlotHeaderIcon.SetSprite(slot.Description.IsMelee ? "icon/sword" : "icon/bow");
        _defenceSlotFuel.Show(_equipHelper);
        // ShowStats acts only when this differs from the post's state, so switching it off first
        // makes an occupied post load its stats on every opening.
        _stats.Owner.SetActive(false);
        Backpack.SetDefenceSlotMode(_equipHelper);
        Backpack.GamepadHints.Setup(GamepadInventoryHints.Mode.Stats);
        ListenWhileShown(slot.EquipInventories, nameof(IInventories.InventoryChanged), (IInventories _) => UpdateVisual());
        ListenWhileShown(slot, nameof(slot.OnCharacterChanged), UpdateVisual);
        // The post goes with its building, so the window closes when that very building is
        // removed; other buildings of the location are ignored.
        ListenWhileShown(location.Buildings, nameof(location.Buildings.Removed), (BuildingModel removed) =>
        {
            if (removed == building)
                Hide();
        });
        UpdateVisual();
        _refreshing = Run(RefreshEverySecond());
    }

    protected override void OnHide()
    {
        _refreshing?.Stop();
        _ui3dSceneController.Hide();
        Backpack.InventorySlots.SetStackValidator(null);
        foreach (var view in _cells)
            view.Dispose();
        _defenceSlotFuel.Hide();
        _equipHelper = null;
        base.OnHide();
    }

    private IEnumerator RefreshEverySecond()
    {
        // Has no end of its own; OnHide stops it through _refreshing.
        while (true)
        {
            UpdateStatusLine();
            yield return Wait.Seconds(1);
        }
    }

    private void UpdateVisual()
    {
        if (Slot is not { } slot || _equipHelper is not { } helper)
            return;

        var isOwn = helper.IsMyDefenceSlot();
        // The own name comes from the player and another holder's from the post, where a missing
        // name becomes empty text.
        _nameLabel.SetLocalizedText(!slot.HasCharacter ? "" : _manager.ShowWritten(isOwn ? World.Player.Name : slot.Name ?? ""));
        _topPanelRoot.SetActive(slot.HasCharacter);
        _defenceSlotHeaderRoot.SetActive(!slot.HasCharacter);
        ShowStats(slot);
        _healthAmount.Value = GetHealth(slot).ToStringLookup();
        _assignButton.Owner.SetActive(!slot.HasCharacter);
        Backpack.InventorySlots.SetStackValidator(helper);
        // Another holder is shown with the look stored in the post. A free post shows the player's
        // own look, as a preview of who would stand there.
        Dress(slot, slot.HasCharacter && !isOwn ? slot.Customization : World.Player.Character.Customization);
        UpdateStatusLine();
    }

    /// <summary>They follow the post by themselves from then on.</summary>
    private void ShowStats(DefenceSlot slot)
    {
        // Runs on every gear change, so it leaves the stats alone unless the post was taken or
        // given up since the last call.
        if (_stats.Owner.ActiveSelf == slot.HasCharacter)
            return;

        _stats.Owner.SetActive(slot.HasCharacter);
        if (slot.HasCharacter)
            _stats.Show(slot);
    }

    private void Dress(DefenceSlot slot, CustomizationModel look)
    {
        // The first stack that is a weapon goes into the hands; a post without one is shown with
        // fists.
        var weapon = slot.EquipInventories.GetAllStacks().Select(static stack => stack.GetDescription().WeaponDescription).FirstOrDefault(static found => found is not null);
        _ui3dSceneController.Dress(look, [.. look.Bodyparts], weapon ?? World.References.Weapons["fist"]);
    }

    /// <summary>
    /// Works out the maximum health of the post's avatar from its base values, the worn gear and
    /// the post's own bonus. UpdateMaximum has to follow all the setters, since Maximum is read
    /// right after it.
    /// </summary>
    private int GetHealth(DefenceSlot slot)
    {
        var avatar = World.References.Avatars[Rules.AvatarId];
        _healthFormula.SetMaximumDefault(avatar.Stats.MaxHealth);
        _healthFormula.SetMaxHealthPerLevel(avatar.Stats.MaxHealthPerLevel);
        _healthFormula.SetHealthModifierForViewFakeDontUseForLogicPlease(slot.EquipInventories.GetStatAmount("health_modifier"));
        // The cast drops any fraction, so an increment of 12.9 counts as 12.
        _healthFormula.SetHealthIncrementForViewFakeDontUseForLogicPlease((int)slot.EquipInventories.GetStatAmount("health_increment"));
        _healthFormula.SetHealthModifierFromDefenceSlot(slot.Description.Stats.GetValueOrDefault("health_modifier_after_increment"));
        _healthFormula.UpdateMaximum();
        return _healthFormula.Maximum;
    }

    private void UpdateStatusLine()
    {
        if (Slot is not { } slot || _equipHelper is not { } helper)
            return;

        var weapon = slot.EquipInventories.InventoryParts[0].Cells.FirstOrDefault(static cell => cell.Tag == WeaponTag)?.Stack;
        // An empty weapon cell counts as valid, so only a weapon that does not suit this post
        // raises the warning.
        var isInvalid = slot.HasCharacter && !helper.IsEquipmentValid(weapon);
        // The first match wins: free post, then unsuitable weapon, then no fuel. A held post with
        // a wrong weapon and no fuel therefore speaks of the weapon, and one with a right weapon
        // and fuel left hides the line.
        var hint = !slot.HasCharacter ? Rules.HintAvailable
            : isInvalid ? Rules.HintEquipInvalid
            : slot.Fuel.GetFuelAmount(_manager.TsNow.Now) != 0 ? null
            : Rules.HintNoFuel;
        _redBg.SetActive(isInvalid);
        _statusRoot.SetActive(hint is not null);
        _statusLine.SetTerm(hint);
    }

    private void OnAssignButtonClick()
    {
        // Only sends the request; the window is redrawn when the post reports its new holder.
        if (Slot is { } slot && Context is { Location: { } location, Building: { } building })
            _manager.WorldManager.GetBuilderConsole(location).AssignDefender(building, slot);
    }

    private sealed class GearValidator(DefenceSlotEquipHelper helper) : IStackValidator
    {
        /// <summary>
        /// Narrower than the helper's own IsStackValid, which also accepts fuel and demands that
        /// the post is the player's. Gear cells judge the gear alone, so another holder's suitable
        /// gear passes as well.
        /// </summary>
        public bool IsStackValid(IInventoryStack? stack) => helper.IsEquipmentValid(stack);
    }
}
