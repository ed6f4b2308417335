/*
 * Takes the icon from the generator in the context that the button leads to. Another kind of
 * context, or none, passes null to IconOf, which then gives the record's icon.
 */
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows the icon of the generator that is open.</summary>
[TypeKey<RightPanelButtonModel>("electricity_generator_left", "electricity_generator_right")]
public sealed class ElectricityGeneratorPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    public override string GetIcon() => IconOf((GetContext() as ElectricityGeneratorDialogContext)?.Building);
}
