/*
 * Reads one video's settings from its design node when it is built and holds them unchanged; the
 * subtitles are built at the same time, in the order in which the node lists them.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A video with its music and subtitles. Times are seconds.</summary>
public sealed class VideoDescription(string id, RawNode node) : Description(id)
{
    public string VideoFileName { get; } = node.GetString("video_file_name");

    public string MusicSoundId { get; } = node.GetString("music_sound_id");

    public IReadOnlyList<VideoSubtitleItemDescription> Subtitles { get; } =
        node.GetNodeList("subtitles").ConvertAll(subtitle => new VideoSubtitleItemDescription(subtitle));

    /// <summary>-1 when the video sets none.</summary>
    public float Volume { get; } = node.GetFloat("volume", -1);

    public float MusicFadeOutDuration { get; } = node.GetFloat("music_fade_out_duration");

    public float MaxDuration { get; } = node.GetFloat("max_duration");

    /// <summary>
    /// Height and width fall back separately. A node with neither key gives 1080 by 2280, a
    /// portrait picture, while one that sets only the height to 1920 still gets the default width
    /// of 1080.
    /// </summary>
    public int Height { get; } = node.GetInt("height", 2280);

    public int Width { get; } = node.GetInt("width", 1080);
}
