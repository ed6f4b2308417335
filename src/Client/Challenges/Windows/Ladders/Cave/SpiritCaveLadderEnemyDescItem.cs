/*
 * Shows one unlocked enemy as an icon with a text; SpiritCaveLadderPromotionDescPanel creates
 * these items from a prefab and calls Setup on each.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

public sealed class SpiritCaveLadderEnemyDescItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _text;

    public void Setup(SpiritCaveLadderPromotionViewDescription.UnlockedEnemyDescription enemy)
    {
        _icon.ShowSprite(enemy.Icon);
        _text.Term = enemy.Text;
    }
}
