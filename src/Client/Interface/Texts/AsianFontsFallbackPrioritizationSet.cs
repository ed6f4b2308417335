using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Which fallback fonts draw a language's letters best, by their file names. Those that the device lacks don't matter.</summary>
[Authored]
public sealed class AsianFontsFallbackPrioritizationSet
{
    /// <summary>Two letters.</summary>
    public string LanguageCode { get; set; } = "";

    public List<string> PreferredRegular { get; set; } = [];

    public List<string> ExcludedRegular { get; set; } = [];

    public List<string> PreferredBold { get; set; } = [];

    public List<string> ExcludedBold { get; set; } = [];
}
