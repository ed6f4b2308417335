using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>Invites a player who has come back to a survey, once and at home.</summary>
public sealed class QuestionnaireDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    /// <summary>Of the running version.</summary>
    private const int LaunchesBefore = 2;

    private readonly QuestionnaireDescription? _survey = manager.References!.Questionnaires.Values.FirstOrDefault(survey =>
        manager.Player!.BattlepassLevel >= survey.PlayerBpMin && manager.Player.BattlepassLevel <= survey.PlayerBpMax);

    public override bool CanShow() => _survey is { Link.Length: > 0 } && !manager.Player!.IsQuestionnaireShown
        && manager.Player.LaunchesCountCurrentVersion >= LaunchesBefore && manager.World!.GlobalMapMovement.IsOnHomeLocation;

    protected override ModalDialogController? GetDialog()
    {
        var dialog = manager.DialogsManager.Get<QuestionnaireDialog>();
        dialog?.SetSurvey(_survey!);
        return dialog;
    }
}
