namespace Murvel.Model.Core;

/// <summary>The port to the quality at which the game is drawn.</summary>
public abstract class QualitySettingsProvider
{
    public virtual QualityType CurrentQualityType => QualityType.Low;

    /// <summary>In megabytes.</summary>
    public virtual int SystemMemorySize => 0;

    /// <summary>The longer side, in pixels.</summary>
    public virtual int ScreenResolution => 0;

    public virtual float ScreenDpi => 0;
}

public sealed class DummyQualitySettingsProvider : QualitySettingsProvider;
