/*
 * Holds the global map's music settings, all read from one node at construction: two numbers for
 * the timing, and a list of tracks for each situation. The lists share one reader, Tracks, which
 * turns the ids under a key into views from the references, so only the key differs between them.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The music of the global map: tracks for each way to travel, which change only between segments.</summary>
public sealed class GlobalMapSoundtrackDescription(RawNode node, References references)
{
    /// <summary>Seconds.</summary>
    public double SegmentLength { get; } = node.GetDouble("segment_length");

    /// <summary>Segments for which a track plays before another is drawn.</summary>
    public int LoopSegmentsCount { get; } = node.GetInt("loop_segments_count");

    public IReadOnlyList<AudioView> StandAudioViews { get; } = Tracks(node, "music_map_stand", references);

    public IReadOnlyList<AudioView> WalkingAudioViews { get; } = Tracks(node, "music_map_walking", references);

    public IReadOnlyList<AudioView> RunningAudioViews { get; } = Tracks(node, "music_map_running", references);

    public IReadOnlyList<AudioView> HorseAudioViews { get; } = Tracks(node, "music_map_horse", references);

    public IReadOnlyList<AudioView> InvasionStartAudioViews { get; } = Tracks(node, "music_map_invasion_start", references);

    public IReadOnlyList<AudioView> InvasionBellAudioViews { get; } = Tracks(node, "music_map_invasion_bell", references);

    public IReadOnlyList<AudioView> InvasionRanchAudioViews { get; } = Tracks(node, "music_map_invasion_ranch", references);

    /// <summary>
    /// Converts id by id, so the order of the list is kept and an id written twice yields two
    /// entries.
    /// </summary>
    private static List<AudioView> Tracks(RawNode node, string key, References references) =>
        node.GetStringList(key).ConvertAll(id => references.AudioViews[id]);
}
