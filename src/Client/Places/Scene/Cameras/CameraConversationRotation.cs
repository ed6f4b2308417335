namespace Murvel.Client.Places;

/// <summary>What the angle of a conversation's camera counts from.</summary>
public enum CameraConversationRotation
{
    /// <summary>North.</summary>
    FixedRotation,

    /// <summary>The usual view.</summary>
    FocusOnTarget,
}
