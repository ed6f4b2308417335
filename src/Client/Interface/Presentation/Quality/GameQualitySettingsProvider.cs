using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>Tells the rules the quality level, and on what the game is played.</summary>
public sealed class GameQualitySettingsProvider(GameManager manager) : QualitySettingsProvider
{
    public override QualityType CurrentQualityType => manager.QualityManager.CurrentQualityType;

    public override int SystemMemorySize => DeviceFacts.MemoryMegabytes;

    public override int ScreenResolution => Math.Max(manager.Stage.Screen.Width, manager.Stage.Screen.Height);

    public override float ScreenDpi => DeviceFacts.Dpi;
}
