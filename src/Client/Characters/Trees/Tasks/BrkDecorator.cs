using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Base of the game's tasks that have one child.</summary>
public abstract class BrkDecorator : DecoratorTask
{
    protected BrkTaskContext Context => this.SetupTaskContext();
}
