using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The emblem of an achievement's stage. Before the first one there is only its grey plate.</summary>
public sealed class AchievementIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _back;

    public void SetIcon(AchievementIcon icon, bool isLocked)
    {
        _icon.ShowSprite(isLocked ? null : icon.Icon);
        _back.Color = isLocked ? Stage.Ui.Theme.Color("raised") : new Color(icon.Tint.X, icon.Tint.Y, icon.Tint.Z, icon.Tint.W);
    }
}
