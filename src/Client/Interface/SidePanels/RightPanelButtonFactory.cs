using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Makes the model of a panel's button; a record of no known kind gets a plain one.</summary>
public static class RightPanelButtonFactory
{
    private static readonly FactoryBuilder Kinds = FactoryBuilder.From(
        typeof(RightPanelButtonModel).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(RightPanelButtonModel))));

    public static RightPanelButtonModel Create(RightPanelButtonDescription record) =>
        Kinds.ContainsKey<RightPanelButtonModel>(record.ButtonType)
            ? Kinds.Build<RightPanelButtonModel>(record.ButtonType, record)
            : new RightPanelButtonModel(record);
}
