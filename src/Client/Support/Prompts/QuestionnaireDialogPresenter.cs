using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Support;

/// <summary>Invites a player who has come back to a survey, once and at home.</summary>
public sealed class QuestionnaireDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    /// <summary>Of the running version.</summary>
    private const int LaunchesBefore = 2;

    private readonly string? _link = manager.QuestionnaireManager.GetLink();

    public override bool CanShow() => !string.IsNullOrEmpty(_link) && !manager.Player!.IsQuestionnaireShown
        && manager.Player.LaunchesCountCurrentVersion >= LaunchesBefore && manager.World!.GlobalMapMovement.IsOnHomeLocation;

    protected override ModalDialogController? GetDialog() => manager.DialogsManager.Get<QuestionnaireDialog>();
}
