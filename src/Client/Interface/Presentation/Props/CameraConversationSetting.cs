using Murvel.Client.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>How the camera turns to a conversation.</summary>
[Authored]
public sealed class CameraConversationSetting
{
    public string Id { get; set; } = "";

    /// <summary>1: the angle follows from where the two stand.</summary>
    public CameraConversationRotation Type { get; set; }

    public float Angle { get; set; }

    /// <summary>Seconds that the turn takes.</summary>
    public float Time { get; set; }

    public float PitchAngle { get; set; }

    public float Distance { get; set; }

    /// <summary>The talk begins only when the camera has arrived.</summary>
    public bool ShowBubbleOnEnd { get; set; }
}
