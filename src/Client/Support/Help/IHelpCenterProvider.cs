using Murvel.Shared.Authoring;

namespace Murvel.Client.Support;

/// <summary>Where the articles come from. Each answer is none on failure.</summary>
public interface IHelpCenterProvider
{
    void GetCategories(Action<IReadOnlyList<HelpCategory>?> onCategories);

    void GetSections(Action<IReadOnlyList<HelpSection>?> onSections);

    /// <param name="page">From 1 on.</param>
    /// <param name="onArticles">Receives them, and whether there is another page.</param>
    void GetArticles(int page, Action<IReadOnlyList<HelpArticle>?, bool> onArticles);
}
