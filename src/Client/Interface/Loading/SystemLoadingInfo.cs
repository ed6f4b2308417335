using Murvel.Shared.Serialization;

namespace Murvel.Client.Interface;

/// <summary>What the loading screen says while the player waits.</summary>
public sealed class SystemLoadingInfo(RawNode data)
{
    /// <summary>Terms; one of them at a time is shown.</summary>
    public IReadOnlyList<string> LoadingProgressTerms { get; } = [.. data.GetStringList("loading_progress_terms")];
}
