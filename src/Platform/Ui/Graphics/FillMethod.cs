namespace Murvel.Platform.Ui;

/// <summary>How a fill amount below 1 cuts an image.</summary>
public enum FillMethod
{
    None,
    Horizontal,
    Vertical,

    /// <summary>Around the centre, like a clock.</summary>
    Radial360,
}

/// <summary>The side from which an image fills.</summary>
public enum FillOrigin
{
    Bottom,
    Right,
    Top,
    Left,
}
