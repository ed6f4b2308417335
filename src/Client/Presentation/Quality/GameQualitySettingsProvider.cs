/*
 * Reads the quality type from the GameManager's QualityManager on each access, so a change shows
 * at the next read.
 */
using Murvel.Client.Core;
using Murvel.Model.Ports;

namespace Murvel.Client.Presentation.Quality;

/// <summary>Tells the rules the quality level.</summary>
public sealed class GameQualitySettingsProvider(GameManager manager) : QualitySettingsProvider
{
    public override QualityType CurrentQualityType => manager.QualityManager.CurrentQualityType;
}
