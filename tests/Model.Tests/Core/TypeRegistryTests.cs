/*
 * Checks by reflection that each class in the model factory belongs to its family and has a
 * constructor for the arguments that the family's attribute names. The faults are gathered first,
 * so one failure lists them all.
 */
using System.Reflection;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Tests.Core;

public sealed class TypeRegistryTests
{
    [Fact]
    public void EveryRegisteredClassCanBeMadeFromTheArgumentsOfItsFamily()
    {
        var factory = ModelFactoryManager.Factory;
        var faults = new List<string>();
        foreach (var family in factory.Families)
        {
            var arguments = family.GetCustomAttribute<TypeFamilyAttribute>()?.Arguments;
            // Without the attribute, every variant of the family is a fault.
            faults.AddRange(factory.VariantsOf(family)
                .Where(variant => arguments is null || !variant.Value.IsAssignableTo(family) || !Constructors.Fits(variant.Value, arguments))
                .Select(variant => $"{family.Name} \"{variant.Key}\": {(arguments is null ? "no [TypeFamily]" : variant.Value.Name)}"));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
