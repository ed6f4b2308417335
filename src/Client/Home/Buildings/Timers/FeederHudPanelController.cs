/*
 * Shows a pet feeder's food as a fraction, in a colour that follows the feeder's status, and a
 * pause panel once the food is gone. UpdateView runs many times a second, so it keeps the last
 * status and sets the icon only when that changes.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>How much food the feeder holds.</summary>
public sealed class FeederHudPanelController : WorkbenchHudPanel
{
    [Authored] private Image _feederIcon;
    [Authored] private SceneObject _pausePanel;
    [Authored] private Text _amountText;
    [Authored] private Color _colorNormal;
    [Authored] private Color _colorWarning;
    [Authored] private Color _colorCritical;

    private PetFeederStatus? _shownStatus;

    public override void UpdateView(WorkbenchBuildingModel building, BattleController battle)
    {
        if (building.Workbench is not PetFeederWorkbench feeder)
            return;
        var status = feeder.GetFeederStatus();
        // Null differs from every status, so the first call sets the icon too.
        if (status != _shownStatus && feeder.GetCraftTimerSpritePath() is { Length: > 0 } sprite)
            _feederIcon.ShowSprite(sprite);
        _shownStatus = status;
        _amountText.Color = status == PetFeederStatus.Critical ? _colorCritical : status == PetFeederStatus.Warning
            ? _colorWarning : _colorNormal;
        _amountText.ShowFraction((int)feeder.GetFoodAmount(), feeder.GetMaxFoodAmount());
        // Tests the unrounded amount: 0.5 reads as 0 in the text above, but does not count as
        // empty.
        _pausePanel.SetActive(feeder.GetFoodAmount() <= 0);
    }
}
