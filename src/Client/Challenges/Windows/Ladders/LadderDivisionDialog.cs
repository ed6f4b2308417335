/*
 * Handles what division windows share: Show stores the two seasons and a callback, OnShow fills
 * the common texts and then lets the subclass add its own through ShowChange. Both OnShow and
 * OnHide are sealed, so a subclass can't skip the texts, the event or the callback.
 */
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>Base of the windows that announce the division of a new season.</summary>
public abstract class LadderDivisionDialog : ModalDialogController
{
    [Authored] protected Text _dialogHeaderLabel;
    [Authored] protected Text _contentHeaderLabel;
    [Authored] protected Text _contentDescriptionLabel;
    [Authored] protected Text _buttonLabel;

    private (LadderModel Old, LadderModel New)? _seasons;
    private Action? _onHideCallback;

    public void Show(LadderModel oldModel, LadderModel newModel, Action? onHide)
    {
        (_seasons, _onHideCallback) = ((oldModel, newModel), onHide);
        Show();
    }

    /// <summary>
    /// Called last in OnShow, once the shared texts are set.
    /// </summary>
    protected abstract void ShowChange(LadderModel oldModel, LadderModel newModel);

    protected sealed override void OnShow()
    {
        if (_seasons is not var (oldModel, newModel))
            return;

        // Only a strictly higher division counts as up: 2 to 3 does, 3 to 2 doesn't.
        var (texts, isUp) = (newModel.ViewDescription.PromotionDialog, newModel.Division > oldModel.Division);
        var name = (newModel.DivisionViewDescription?.DivisionNameTerm ?? "").ToLocalized();
        _dialogHeaderLabel.SetLocalizedText((isUp ? texts.HeaderPromotionTerm : texts.HeaderDemotionTerm).ToLocalized(name));
        _contentHeaderLabel.SetLocalizedText((isUp ? texts.TitlePromotionTerm : texts.TitleDemotionTerm).ToLocalized(name));
        _contentDescriptionLabel.Term = isUp ? texts.DescriptionPromotionTerm : texts.DescriptionDemotionTerm;
        // The event bus hears of promotions only, and again each time such a window is shown.
        if (isUp)
            _manager.RunningWorld.WorldEventBus.SendLadderPromotion(newModel.LadderViewId, newModel.Division);
        _buttonLabel.Term = texts.ButtonTerm;
        ShowChange(oldModel, newModel);
    }

    protected sealed override void OnHide()
    {
        _seasons = null;
        // The field is emptied before the call, so the callback runs once at most, and one that
        // opens this window again can store a new callback without losing it.
        Interlocked.Exchange(ref _onHideCallback, null)?.Invoke();
    }
}
