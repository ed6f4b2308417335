using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>For the models, a build without the first steps has no tutorial at all.</summary>
public sealed class GameTutorialProvider(GameManager manager) : TutorialProvider
{
    public override bool CheckTutorialEnabled(bool checkInitialForPlatform) => manager.CheckTutorialEnabled(checkInitialForPlatform: true);
}
