using Murvel.Client.Interface;

namespace Murvel.Client.Story;

/// <summary>Plays one of the design data's videos.</summary>
/// <param name="onClose">Called once, also when the video can't be played.</param>
/// <param name="overrideVolume">In place of the record's.</param>
public sealed class VideoPlayerDialogContext(string videoId, Action? onClose = null, float? overrideVolume = null)
    : DialogContext(VideoPlayerDialog.Id)
{
    public string VideoId => videoId;

    public Action? OnClose => onClose;

    public float? OverrideVolume => overrideVolume;
}
