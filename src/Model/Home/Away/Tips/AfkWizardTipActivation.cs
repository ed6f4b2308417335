using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A test of the base that tells whether a tip applies.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class AfkWizardTipActivation
{
    public abstract bool IsActivated(World world);
}
