using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that can be used; its tag chooses what that means.</summary>
public class InteractibleObjectController : LocationDecorController, IUseTargetController
{
    [Authored] private string _useBehaviorTag = "";

    public virtual string ControllerTag => _useBehaviorTag;

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public virtual bool CheckUse() => true;
}
