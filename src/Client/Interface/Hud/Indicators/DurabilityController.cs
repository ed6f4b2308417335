using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Warns of equipment that is wearing out: a picture for each piece that is damaged or broken. What has broken and lies in the backpack
/// now shows until something else takes its place.
/// </summary>
public sealed class DurabilityController : BattleHudPart
{
    /// <summary>Each is named like the equipment cell that it stands for.</summary>
    [Authored] private Image[] _slots;
    [Authored] private Color _damagedColor;
    [Authored] private Color _brokenColor;

    protected override void OnInit()
    {
        Listen(Hero.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => Refresh());
        Listen(Hero.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => Refresh());
        Listen(HeroController.ModelView, nameof(CharacterModelView.OnEqipmentDurabilityChanged), (DurabilityParamsShared _) => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var anyWorn = false;
        foreach (var slot in _slots)
        {
            var cell = HeroController.ModelView.Equip.GetValueOrDefault(slot.Owner.Name);
            var stack = cell?.Stack ?? FindBroken(cell);
            var wear = stack.WearLevel();
            slot.Owner.SetActive(wear != WearLevel.Sound);
            if (wear == WearLevel.Sound)
                continue;
            anyWorn = true;
            slot.Color = wear == WearLevel.Broken ? _brokenColor : _damagedColor;
            slot.Owner.Children[0].Get<Image>()?.Sprite = SpriteOf(stack?.GetDescription().Sprite);
        }
        SetWanted(anyWorn);
    }

    private IInventoryStack? FindBroken(IInventoryCell? empty)
    {
        if (empty is null)
            return null;
        foreach (var cell in Hero.Inventories.Cells)
        {
            if (cell.Stack is DurabilityInventoryStack { IsBroken: true } broken && empty.Check(broken.GetDescription()))
                return broken;
        }
        return null;
    }
}
