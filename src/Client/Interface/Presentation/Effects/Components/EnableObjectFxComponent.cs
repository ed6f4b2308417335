using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows a part of the effect some seconds after the spawn.</summary>
public sealed class EnableObjectFxComponent : FxComponent
{
    [Authored] private SceneObject _obj;
    [Authored] private float _delay;

    public override void Tick()
    {
        if (FxObject.Age > _delay)
            _obj.SetActive(true);
    }

    public override void OnDespawn()
    {
        _obj.SetActive(false);
        base.OnDespawn();
    }
}
