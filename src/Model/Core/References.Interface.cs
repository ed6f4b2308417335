/*
 * Provides the scenes, panel buttons, tooltips and service settings of the client, built on first
 * read and kept. Nothing here has a linking step, so what a record needs from other tables it gets
 * from the References it is given.
 */
using Murvel.Model.Company;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Model.Support;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>What only the client reads: scenes, panels, tooltips and its services.</content>
public sealed partial class References
{
    public Descriptions<SceneDescription> Scenes => field ??= CreateDescriptions<SceneDescription>("scenes");

    public GameSceneDescription GameScene => field ??= new(this);

    /// <summary>
    /// Left and right buttons share one class but come from two separate tables, so the same id may
    /// stand in both.
    /// </summary>
    public Descriptions<RightPanelButtonDescription> RightPanelButtons =>
        field ??= CreateTypedDescriptions<RightPanelButtonDescription>("right_panel_buttons");

    public Descriptions<RightPanelButtonDescription> LeftPanelButtons =>
        field ??= CreateTypedDescriptions<RightPanelButtonDescription>("left_panel_buttons");

    /// <summary>
    /// Uses Table directly because the constructor also takes the row's position. The order of rows
    /// in the source therefore matters: moving a row changes the index its property receives, even
    /// if its content stays the same.
    /// </summary>
    public Descriptions<TooltipPropertyDescription> TooltipProperties =>
        field ??= Table("tooltip_properties", (id, rows) => new TooltipPropertyDescription(id, rows.GetNode(id), this, rows.IndexOf(id)));

    public Descriptions<VipTooltipDescription> VipTooltipDescriptions =>
        field ??= CreateDescriptions<VipTooltipDescription>("vip_tooltips");

    public GlobalMapSoundtrackDescription GlobalMapSoundtrack => field ??= Record<GlobalMapSoundtrackDescription>("global_map_soundtrack");

    public ChatDescription Chat => field ??= Record<ChatDescription>("chat");

    public NewsCommonDescription NewsCommon => field ??= Record<NewsCommonDescription>("news_common");

    public AnalyticsCommonDescription AnalyticsCommon => field ??= Record<AnalyticsCommonDescription>("analytics_common");
}
