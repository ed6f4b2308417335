namespace Murvel.Model.Core;

/// <summary>The port to the switch of the tutorial.</summary>
public abstract class TutorialProvider
{
    public virtual bool CheckTutorialEnabled(bool checkInitialForPlatform) => false;
}

public sealed class DummyTutorialProvider : TutorialProvider;
