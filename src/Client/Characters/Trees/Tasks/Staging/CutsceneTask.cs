using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Tries something with a cutscene object, and fails for any other use target.</summary>
public abstract class CutsceneTask : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();

    protected sealed override bool Try() => owner.Unwrap is CutsceneObjectController cutscene && Try(cutscene);

    protected abstract bool Try(CutsceneObjectController cutscene);
}
