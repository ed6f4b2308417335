using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The emblem of an achievement's stage in the colours of its rank. Before the first one there is only its grey plate.</summary>
public sealed class AchievementIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _overlay;
    [Authored] private Image _back;

    public void SetIcon(AchievementIcon icon, bool isLocked)
    {
        Show(_icon, icon.Tint);
        Show(_overlay, icon.OverlayTint);
        _back.SetSprite(icon.Back);
        _back.Color = Stage.Ui.Theme.Color(isLocked ? "raised" : "night");

        void Show(Image image, Vector4 tint)
        {
            image.ShowSprite(isLocked ? null : icon.Icon);
            image.Color = new Color(tint.X, tint.Y, tint.Z, tint.W);
        }
    }

    /// <summary>Makes the emblem fainter until it is set again.</summary>
    public void ApplyAlphaTint(float alpha)
    {
        foreach (var image in (ReadOnlySpan<Image>)[_icon, _overlay, _back])
            image.SetAlpha(image.Color.A - (1 - alpha));
    }
}
