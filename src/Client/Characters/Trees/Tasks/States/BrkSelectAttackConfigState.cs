using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Data;

namespace Murvel.Client.Characters;

/// <summary>Selects the settings of an attack, which may be none.</summary>
public sealed class BrkSelectAttackConfigState : SelectStateTask
{
    private static readonly SessionState None = new("", new SessionStateData(), isReadonly: true);

    public SharedString attackId = new();

    protected override SessionState Select() => Context.References.Attacks.GetValueOrDefault(attackId.Text())?.Config ?? None;
}
