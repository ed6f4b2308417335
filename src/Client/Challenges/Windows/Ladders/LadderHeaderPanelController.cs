/*
 * Fills the header of a ladder window from a model and the state to present. SetModel first
 * chooses the art, which also sets the colours, then the division icon, and last the text with
 * either a countdown or the dates of the season. The state is passed in apart from the model, so
 * the caller decides which view is shown.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>The player's division, how the season stands for them, and how long that lasts.</summary>
public sealed class LadderHeaderPanelController : ControllerBase
{
    [Authored] private LadderDivisionIconController _iconController;
    [Authored] private LadderHeaderArtController[] _arts;
    [Authored] private Text _divisionName;
    [Authored] private Text _stateDescription;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private Text _historyLabel;

    public void SetModel(LadderModel model, LadderStateType state)
    {
        var view = model.ViewDescription;
        ShowArt(model, state);
        _iconController.SetupView(model);
        // The promotion mark is enabled only during participation, worked out from the player's
        // present position and score.
        _iconController.SetPromotion(
            state == LadderStateType.Participation, model.GetPromotionType(model.PlayerRecord.Position, model.PlayerRecord.Score));
        _divisionName.SetTerm(model.DivisionViewDescription?.DivisionNameTerm);

        // The timer term also decides the layout: null, as in the last case for a past season,
        // swaps the timer for the dates.
        var (text, timerTerm) = state switch
        {
            LadderStateType.Preview => (view.PreviewStateDescriptionTerm.ToLocalized(), view.PreviewTimerTerm),
            LadderStateType.Qualification => (QualificationText(model), view.QualificationTimerTerm),
            LadderStateType.Participation => (view.ParticipationStateDescriptionTerm.ToLocalized(), view.ParticipationTimerTerm),
            _ => (view.HistoryHeaderTerm.ToLocalized(), null),
        };
        _stateDescription.SetLocalizedText(text);
        _timer.Owner.SetActive(timerTerm is not null);
        // Counts to the end of the model's current state, not to the end of the season.
        _timer.ShowUntil(model.State.EndTs, timerTerm);
        _historyLabel.Owner.SetActive(timerTerm is null);
        _historyLabel.Value = $"{DateOf(model.StartTs)} – {DateOf(model.EndTs)}";
    }

    /// <summary>An unknown one leaves the art and the colours as they were.</summary>
    private void ShowArt(LadderModel model, LadderStateType state)
    {
        var id = model.ViewDescription.HeaderArtId;
        // The search comes before anything is hidden, so that a failed one can leave without
        // touching the header.
        if (Array.Find(_arts, art => art.ArtId == id) is not { } shown)
        {
            Stage.Log.Error($"unable to switch ladder art container with id:{id}", this);
            Stage.Log.Error($"Not found color theme for ladder with header art id:{id}", this);
            return;
        }

        // All arts go off first, so the former one doesn't stay beside the new; Show then turns
        // the chosen one on.
        Array.ForEach(_arts, static art => art.Owner.SetActive(false));
        shown.Show(model);
        _stateDescription.Color = shown.StateTextColor;
        // The art's colour serves the preview only; the other states use the timer's own red.
        _timer.SetColor(state == LadderStateType.Preview ? shown.TimerColor : _timer.RedColor);
        _historyLabel.Color = shown.TimerColor;
    }

    /// <summary>
    /// A player who waits for qualification to close is told of having passed; others see the score
    /// they need.
    /// </summary>
    private static string QualificationText(LadderModel model) => model.IsWaitingForQualification
        ? "ui_ladders_qualification_passed".ToLocalized()
        : model.ViewDescription.QualificationStateDescriptionTerm.ToLocalized(model.QualificationScore);

    /// <summary>
    /// Day, month and year with points; the invariant culture keeps the player's locale out of it.
    /// </summary>
    private static string DateOf(double ts) => ts.AsDateTime().ToString("dd.MM.yyyy", CultureInfo.InvariantCulture);
}
