using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Makes the model of a panel's button; a record of no known kind gets a plain one.</summary>
public static class RightPanelButtonFactory
{
    public static RightPanelButtonModel Create(RightPanelButtonDescription record) =>
        FactoryManager.Factory.ContainsKey<RightPanelButtonModel>(record.ButtonType)
            ? FactoryManager.Build<RightPanelButtonModel>(record.ButtonType, record)
            : new RightPanelButtonModel(record);
}
