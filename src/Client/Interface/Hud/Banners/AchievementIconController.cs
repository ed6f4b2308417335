using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The emblem of an achievement's stage.</summary>
public sealed class AchievementIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _back;
    [Authored] private CanvasGroup _group;

    public void SetIcon(AchievementIcon icon, bool isLocked)
    {
        _icon.ShowSprite(icon.Icon);
        _back.Color = new Color(icon.Tint.X, icon.Tint.Y, icon.Tint.Z, icon.Tint.W);
        _group.Alpha = isLocked ? 0.4f : 1;
    }
}
