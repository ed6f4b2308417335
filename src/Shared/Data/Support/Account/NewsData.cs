using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class NewsData
{
    /// <summary>When the player first noted an article, by article id.</summary>
    [JsonName("noted_articles")] public Dictionary<string, double> NotedArticles = [];
}
