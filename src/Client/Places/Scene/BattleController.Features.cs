using Murvel.Client.Company;
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The small controllers that each tie one feature of the rules to the scene.</content>
public sealed partial class BattleController
{
    [Authored] public FrametimeAnalyticsController FrametimeAnalytics { get; private set; }

    [Authored] public BinocularsController BinocularsController { get; private set; }

    [Authored] public ReplayController ReplayController { get; private set; }

    [Authored] public DefenceOverviewController DefenceOverviewController { get; private set; }

    [NotAuthored] public TutorialController TutorialController { get; private set; } = null!;

    [NotAuthored] public BattlepassesController BattlepassesController { get; private set; } = null!;

    /// <summary>Only where pets work.</summary>
    [NotAuthored] public LocationMasterMindV2Controller? LocationMasterMindV2Controller { get; private set; }

    [NotAuthored] public CanyonChallengeController CanyonChallengeController { get; private set; } = null!;

    [NotAuthored] public ChatManager ChatManager { get; private set; } = null!;

    public AnimatedLightsManager AnimatedLightsManager => field ??= new AnimatedLightsManager(this);

    /// <summary>Made for the first flag that asks for it.</summary>
    public SpriteRenderController SpriteRenderController => field ??= Owner.Add<SpriteRenderController>(made => made.Init(Manager));

    /// <summary>None until the characters are ready.</summary>
    [NotAuthored] public BattleAnalytics? BattleAnalytics { get; private set; }
}
