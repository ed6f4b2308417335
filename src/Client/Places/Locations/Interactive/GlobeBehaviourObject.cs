using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor with one thing that a tree can make it do.</summary>
public interface IDecorInteract
{
    void DoAction();
}

/// <summary>A globe that can be given a spin.</summary>
public sealed class GlobeBehaviourObject : BehaviourObjectController, IDecorInteract
{
    [Authored] private RotationAnimationDampingWheelController _wheelController;

    public void DoAction() => _wheelController.Activate();
}
