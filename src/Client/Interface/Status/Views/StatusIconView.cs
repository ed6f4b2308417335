/*
 * Colours an icon, its ground and its glow from a stat's description.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A small icon on a coloured ground.</summary>
public sealed class StatusIconView : ControllerBase, IStatusView
{
    [Authored] private Image _icon;
    [Authored] private Image _background;
    [Authored] private Image _backgroundGlow;

    /// <summary>
    /// The value isn't used: this view tells which stat it is, not how much is left.
    /// </summary>
    public void Setup(StatDescription stat, float value)
    {
        _icon.SetSprite(stat.Sprite);
        _icon.Color = stat.Color.AsColor();
        _background.Color = _backgroundGlow.Color = stat.BgColor.AsColor();
    }

    public void SetActive(bool isActive) => Owner.SetActive(isActive);
}
