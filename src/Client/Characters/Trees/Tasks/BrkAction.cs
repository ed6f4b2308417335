using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Base of the game's tasks that do something.</summary>
public abstract class BrkAction : ActionTask
{
    protected BrkTaskContext Context => this.SetupTaskContext();
}
