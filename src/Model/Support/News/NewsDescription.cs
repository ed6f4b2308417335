/*
 * Holds one received news document: the articles are built from the raw node once, at
 * construction, and keyed by their id.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>One revision of the news in one language.</summary>
public sealed class NewsDescription(string revision, string language, RawNode articles)
{
    public string Revision => revision;

    public string Language => language;

    public Descriptions<NewsArticleDescription> Articles { get; } =
        articles.ToDescriptions(static (id, article) => new NewsArticleDescription(id, article));
}
