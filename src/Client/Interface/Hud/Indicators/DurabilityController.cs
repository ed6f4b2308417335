using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The player's equipment in outline, with what is damaged or broken in colour. It is seen while there is such a piece.</summary>
public sealed class DurabilityController : BattleHudPart
{
    /// <summary>Each is named like the equipment cell that it stands for.</summary>
    [Authored] private Image[] _slots;
    [Authored] private Color _normalColor;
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
            var wear = HeroController.ModelView.Equip.GetValueOrDefault(slot.Owner.Name)?.Stack.WearLevel() ?? WearLevel.Sound;
            anyWorn |= wear != WearLevel.Sound;
            slot.Color = wear switch { WearLevel.Broken => _brokenColor, WearLevel.Damaged => _damagedColor, _ => _normalColor };
        }
        SetWanted(anyWorn);
    }
}
