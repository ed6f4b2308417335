namespace Murvel.Client.Interface;

/// <summary>A pattern as the haptics plug-in takes it: so long, so strong, one pair after the other.</summary>
public sealed record AndroidHapticConfig(int Version, IReadOnlyList<int> Duration, IReadOnlyList<int> Intensity)
{
    public string ToJson() =>
        $$"""{"version": {{Version}},"duration": [{{string.Join(',', Duration)}}],"intensity": [{{string.Join(',', Intensity)}}]}""";
}
