/*
 * Animates the change of division for ladders with a character and two shields. The base class
 * sets the texts and calls ShowChange, which places the icons, arrow and character and then plays
 * the clip for the direction.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The step from one division to another; the lower one is always on the left.</summary>
[TypeKey<DialogController>("ladder_promotion")]
public sealed class LadderPromotionDialog : LadderDivisionDialog
{
    [Authored] private Image _characterImage;
    [Authored] private LadderDivisionIconController _leftIconController;
    [Authored] private LadderDivisionIconController _rightIconController;
    [Authored] private SceneObject _upArrow;
    [Authored] private SceneObject _downArrow;
    [Authored] private UiAnimator _step;

    protected override void OnInit()
    {
    }

    protected override void ShowChange(LadderModel oldModel, LadderModel newModel)
    {
        var (view, isUp) = (newModel.ViewDescription.PromotionDialog, newModel.Division > oldModel.Division);
        // Sorted by division, not by time: both 2 to 3 and 3 to 2 put 2 on the left and 3 on the
        // right, and only the arrow and the clip tell the direction.
        _leftIconController.SetupView(isUp ? oldModel : newModel);
        _rightIconController.SetupView(isUp ? newModel : oldModel);
        _upArrow.SetActive(isUp);
        _downArrow.SetActive(!isUp);
        _characterImage.ShowSprite(isUp ? view.PromotionCharacterSprite : view.DemotionCharacterSprite);
        _step.Play(isUp ? "up" : "down");
    }
}
