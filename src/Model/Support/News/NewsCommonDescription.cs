using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>Where news come from, and how their list and buttons look.</summary>
public sealed class NewsCommonDescription(RawNode node)
{
    private const string Default = "default";

    private readonly Descriptions<string> _icons = ReadIcons(node.TryGetNode("icons_by_type"));

    private readonly Descriptions<NewsButtonTypeDescription> _buttonTypes =
        node.TryGetNode("button_types").ToDescriptions((_, type) => new NewsButtonTypeDescription(type));

    public bool IsEnabled { get; } = node.GetBool("is_enabled", true);

    /// <summary>The least seconds between two questions for the revision.</summary>
    public int RequestInterval { get; } = node.GetInt("request_interval");

    /// <summary>From this level of the player on, the HUD has the button.</summary>
    public int MinLevel { get; } = node.GetInt("min_level");

    public string NewsCdnDir { get; } = node.GetString("news_cdn_dir");

    /// <summary>The file name of a document, with {0} for the language.</summary>
    public string NewsNameFormat { get; } = node.GetString("news_name_format");

    public string GetIcon(string type) => _icons.GetValueOrDefault(type) is { Length: > 0 } icon ? icon : _icons[Default];

    public NewsButtonTypeDescription GetButtonTypeDescription(string type) => _buttonTypes.GetValueOrDefault(type) ?? _buttonTypes[Default];

    private static Descriptions<string> ReadIcons(RawNode icons) => icons.ToDescriptions(type => icons.GetAddress(type));
}
