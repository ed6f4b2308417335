using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The experience bar, which takes another colour while VIP boosts it.</summary>
public sealed class ExperienceView : HudPart
{
    [Authored] private BarAnimation _barAnimation;
    [Authored] private Color _defaultColor;
    [Authored] private Color _boostColor;

    /// <summary>Keeps up with the game, which auto mode can speed up.</summary>
    public static float GetAnimationSpeed(Player player) => player.Character.States.Auto.Activated ? player.Vips.Legacy.SpeedBoostValue : 1;

    public void UpdateView(float progress, bool animate)
    {
        if (animate)
            _barAnimation.AnimateValue(progress, GetAnimationSpeed(Player));
        else
            _barAnimation.SetValue(progress);
    }

    protected override void OnInit()
    {
        Listen(Player.Vips.Global, nameof(VipModel.OnActiveChanged), SetupBoostBar);
        SetupBoostBar();
    }

    private void SetupBoostBar() => _barAnimation.Bar.Color = Player.Vips.Global.IsActive ? _boostColor : _defaultColor;
}
