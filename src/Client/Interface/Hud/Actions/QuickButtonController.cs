/*
 * Ties one quick slot of the hero to a button. Init picks the cell and puts a CellWatch on it,
 * whose callback Refresh redraws the container from the cell's present stack. A press goes the
 * other way: it checks for a refusal, then either equips the stack or hands the cell to the world
 * manager, depending on whether the item has a UseBehaviour.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The look of a quick slot.</summary>
public sealed class QuickButtonContainer : Component
{
    [Authored] private Image _icon;
    [Authored] private Text _countLabel;
    [Authored] private SceneObject _brokenHighlight;

    /// <summary>Shown while the slot holds something.</summary>
    [Authored] public SceneObject Root { get; private set; }

    [Authored] public Button Button { get; private set; }

    public void Show(IInventoryStack? stack)
    {
        Root.SetActive(stack is not null);
        // An empty slot counts as Sound, since WearLevel takes a null stack as full durability; so
        // the highlight goes off with the item.
        var isBroken = stack.WearLevel() == WearLevel.Broken;
        _icon.Sprite = Stage.Assets.GetSprite(stack?.GetDescription().Sprite);
        _icon.Color = Color.White.WithAlpha(isBroken ? 0.5f : 1);
        _brokenHighlight.SetActive(isBroken);
        CellWatch.ShowAmount(_countLabel, stack);
    }
}

/// <summary>A quick slot: a press uses its item, or takes it in hand.</summary>
public sealed class QuickButtonController : BattleHudPart
{
    [Authored] private QuickButtonContainer _container;

    private IInventoryCell? _cell;
    private CellWatch? _watch;

    public QuickButtonContainer Container => _container;

    /// <param name="cellId">"quick1" or "quick2".</param>
    public void Init(GameManager manager, BattleController battleController, string cellId)
    {
        // The base Init comes first, because the lines below need the Hero it provides.
        Init(manager, battleController);
        // Any id other than "quick1" leads to the second cell.
        _cell = cellId == "quick1" ? Hero.EquipCells.QuickCell : Hero.EquipCells.SecondQuickCell;
        _watch = new CellWatch(_cell, Refresh);
        Listen(_container.Button, nameof(Button.Clicked), OnButtonClick);
        Refresh();
    }

    protected override void OnDispose() => _watch?.Dispose();

    private void Refresh() => _container.Show(_cell?.Stack);

    private void OnButtonClick()
    {
        if (Hero.Actions.Peek().BlockUi || _cell?.Stack is not { } stack)
            return;
        var item = stack.GetDescription();
        // An item without a registered behaviour yields null here, which counts as no refusal.
        if (Manager.WorldManager.ItemBehaviours.Find(item)?.GetRefusal(new ItemUse(Hero, Hero.Equip, _cell, stack)) is { } refusal)
        {
            Refuse(refusal);
            return;
        }

        if (item.UseBehaviour is null)
        {
            InterruptHero();
            // The sound is played only if the stack was really equipped.
            if (Hero.EquipStackFromInventoryCell(Hero.Equip, _cell))
                Manager.SoundManager.PlaySound(UiSounds.SwitchTools);
            return;
        }
        Manager.WorldManager.UseQuickSlot(_cell);
    }
}
