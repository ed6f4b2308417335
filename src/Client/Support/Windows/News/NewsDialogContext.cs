using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>Opens the news.</summary>
/// <param name="articleId">The article to show; none for the first.</param>
public sealed class NewsDialogContext(string? articleId = null) : DialogContext(NewsDialog.Id)
{
    public string? ArticleId => articleId;
}
