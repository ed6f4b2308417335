using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Support;

/// <summary>Remembers that the store has granted the pre-registration reward.</summary>
public sealed class PreregisterModel(PreregisterData data, World world)
{
    public PreregisterDescription Description { get; } = world.References.Preregister;

    public bool Granted => data.Granted;

    public void ApplyGrant() => data.Granted = true;
}
