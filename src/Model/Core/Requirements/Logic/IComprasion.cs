using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The operator of an <see cref="OperationRequirement"/>.</summary>
// Unused: a content takes the words of this language that it needs.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public interface IComprasion
{
    string Type { get; }

    bool Check(double first, double second);
}
