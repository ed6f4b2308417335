using Murvel.Model.Core;

namespace Murvel.Worlds;

/// <summary>Switches the tutorial on. Without it a test's player skips the tutorial, and no quest starts by itself.</summary>
public sealed class TutorialOn : TutorialProvider
{
    public override bool CheckTutorialEnabled(bool checkInitialForPlatform) => true;
}
