namespace Murvel.Client.Support;

/// <summary>The pages of the review prompt.</summary>
public enum DialogState
{
    Initial,
    DontLike,
    Feedback,
}
