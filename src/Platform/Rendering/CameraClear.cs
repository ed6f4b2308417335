namespace Murvel.Platform.Rendering;

/// <summary>What a camera puts behind the things that it draws.</summary>
public enum CameraClear
{
    Sky,
    Color,

    /// <summary>What other cameras drew.</summary>
    Nothing,
}
