using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>An article of the news, with the rules for who sees it and when. Its texts are in the document's language.</summary>
public sealed class NewsArticleDescription(string id, RawNode node) : Description(id)
{
    private const double Day = 86_400;

    private readonly int _lifeTimeDays = node.GetInt("life_time_days");
    private readonly int _notedLifeTimeDays = node.GetInt("noted_life_time_days");
    private readonly int _minLevel = node.GetInt("min_level");
    private readonly int _maxLevel = node.GetInt("max_level");
    private readonly int _minBuildNumber = node.GetInt("min_build_number");
    private readonly List<string> _uids = node.GetStringList("uids");
    private readonly Version? _minVersion = ReadVersion(node.GetString("min_version"));

    /// <summary>When it is published, in seconds since the Unix epoch.</summary>
    public long Ts { get; } = node.GetLong("ts");

    public string Title { get; } = node.GetString("title");

    public string ShortTitle { get; } = node.GetString("short_title", node.GetString("title"));

    public string ShortDescription { get; } = node.GetString("short_description");

    public string Content { get; } = node.GetString("content");

    public string ListIconType { get; } = node.GetString("list_icon_type");

    public string ContentLayoutType { get; } = node.GetString("image_layout");

    /// <summary>A path on the content server.</summary>
    public string ContentImageUrl { get; } = node.GetString("image");

    /// <summary>It opens by itself until it has been read.</summary>
    public bool ForceShow { get; } = node.GetBool("force_show");

    public IReadOnlyList<NewsArticleButtonDescription> Buttons { get; } = node.GetNodeList("buttons").ConvertAll(
        static button => new NewsArticleButtonDescription(button.GetString("type"), button.GetString("url"), button.GetString("shop_tab_id"),
            button.GetString("operator_event_id")));

    public string FormatDate() => Math.Clamp(Ts, 0, uint.MaxValue).AsDateTime()
        .ToString("dd.MM.yyyy", System.Globalization.CultureInfo.InvariantCulture);

    public bool CheckActual(Player player, NewsArticleParams now) =>
        player.Level >= _minLevel && (_maxLevel == 0 || player.Level <= _maxLevel)
        && now.TsNow >= Ts && (_lifeTimeDays == 0 || now.TsNow <= Ts + _lifeTimeDays * Day)
        && (now.NoteTs <= 0 || _notedLifeTimeDays == 0 || now.TsNow <= now.NoteTs + _notedLifeTimeDays * Day)
        && now.BuildNumber >= _minBuildNumber
        && (_uids.Count == 0 || _uids.Contains(player.Uid ?? ""))
        && (_minVersion is not { Major: > 0 } || ReadVersion(now.BuildVersion) >= _minVersion);

    private static Version? ReadVersion(string text) => Version.TryParse(text, out var version) ? version : null;
}

/// <summary>A button below an article.</summary>
/// <param name="Type">Chooses a <see cref="NewsButtonTypeDescription"/>.</param>
/// <param name="OperatorEventId">For clients that have a window for events.</param>
public sealed record NewsArticleButtonDescription(string Type, string Url, string ShopTabId, string OperatorEventId);
