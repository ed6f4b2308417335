using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The texts that say which products inherit an augmentation.</summary>
public sealed class AugmentationCommonDescription
{
    private readonly Dictionary<string, string> _tagLocalization;

    public AugmentationCommonDescription(RawNode node)
    {
        var terms = node.TryGetNode("tag_localization");
        _tagLocalization = terms.Keys.ToDictionary(tag => tag, tag => terms.GetTerm(tag));
        NoTagsLocalization = node.GetTerm("no_tags_localization");
    }

    public string NoTagsLocalization { get; }

    /// <summary>The term of the first tag that has one.</summary>
    public string TryGetFormatForAnyTag(IEnumerable<string> tags) =>
        tags.FirstOrDefault(_tagLocalization.ContainsKey) is { } tag ? _tagLocalization[tag] : NoTagsLocalization;
}
