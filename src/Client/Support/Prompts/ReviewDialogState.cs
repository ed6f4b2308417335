using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Support;

/// <summary>A page of the review prompt.</summary>
public abstract class ReviewDialogState : AbstractState<DialogState>
{
    [NotAuthored]
    public ReviewDialogController DialogController { get; set; } = null!;

    protected string ReviewId => DialogController.ReviewId;

    /// <summary>The player closed the window instead of answering.</summary>
    public abstract void SendCloseAnalytics();

    protected override void OnHide()
    {
    }
}
