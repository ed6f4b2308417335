/*
 * Draws one row of the generator dialog's list of connections. The dialog calls Setup for each
 * workbench in the zone whenever it refreshes, so Setup writes the whole row from the info it gets
 * and keeps nothing of it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A workbench in a generator's reach: whether it gets power, and how much it wants.</summary>
public sealed class ElectricityDialogConnectionItemView : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _connectionText;
    [Authored] private Text _counterText;
    [Authored] private Image _indicatorIcon;
    [Authored] private Sprite _powerOnSprite;
    [Authored] private Sprite _powerOffSprite;
    /// <summary>
    /// These three colours tint the indicator by status, and the values here are their defaults.
    /// </summary>
    [Authored] private Color _poweredColor = new(0.298f, 0.686f, 0.314f, 1);
    [Authored] private Color _unpoweredColor = new(0.957f, 0.263f, 0.212f, 1);
    [Authored] private Color _idleColor = new(0.5f, 0.5f, 0.5f, 1);

    public void Setup(WorkbenchInZoneInfo info)
    {
        _icon.SetSprite(info.Building.View.Sprite);
        _connectionText.SetLocalizedText(info.Building.GetName());
        _counterText.SetNumber(info.PowerConsumption);
        // Only Unpowered gets the off sprite. A workbench that is neither powered nor unpowered
        // therefore shows the on sprite in the idle colour, and it is the colour that tells it
        // from a powered one.
        _indicatorIcon.Sprite = info.Status == WorkbenchConnectionStatus.Unpowered ? _powerOffSprite : _powerOnSprite;
        _indicatorIcon.Color = info.Status switch
        {
            WorkbenchConnectionStatus.Powered => _poweredColor,
            WorkbenchConnectionStatus.Unpowered => _unpoweredColor,
            _ => _idleColor,
        };
    }
}
