using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Warns of equipment that is wearing out: a picture for each piece that is damaged or broken.</summary>
public sealed class DurabilityController : BattleHudPart
{
    /// <summary>Each is named like the equipment cell that it stands for.</summary>
    [Authored] private Image[] _slots;
    [Authored] private Color _damagedColor;
    [Authored] private Color _brokenColor;

    protected override void OnInit()
    {
        Listen(Hero.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => Refresh());
        Listen(HeroController.ModelView, nameof(CharacterModelView.OnEqipmentDurabilityChanged), (DurabilityParamsShared _) => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var anyWorn = false;
        foreach (var slot in _slots)
        {
            var stack = HeroController.ModelView.Equip.GetValueOrDefault(slot.Owner.Name)?.Stack;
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
}
