using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The operator of an <see cref="OperationRequirement"/>.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public interface IComprasion
{
    string Type { get; }

    bool Check(double first, double second);
}
