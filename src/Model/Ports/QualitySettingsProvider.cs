namespace Murvel.Model.Ports;

/// <summary>The port to the quality at which the game is drawn.</summary>
public abstract class QualitySettingsProvider
{
    public virtual QualityType CurrentQualityType => QualityType.Low;
}

public sealed class DummyQualitySettingsProvider : QualitySettingsProvider;
