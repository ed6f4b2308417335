/*
 * Shows one enemy that a cave ladder promotion unlocks, by copying its icon and text term into the
 * item.
 */
namespace Murvel.Client.Ui.Ladders.Cave;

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
