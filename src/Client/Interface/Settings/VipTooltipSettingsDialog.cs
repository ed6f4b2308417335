using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Tells beside the VIP options what VIP time brings, as long as the player has none.</summary>
public sealed class VipTooltipSettingsDialog : ControllerBase, ITooltipInfoProvider
{
    public ITooltipModel? GetTooltipModel() =>
        GameManager.Instance?.World is { } world && !world.Player.Vips.Global.IsActive ? new VipTooltipModel("settings_dialog", null, world) : null;
}
