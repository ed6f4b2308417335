namespace Murvel.Model.Core;

/// <content>What rules name when they have something to show or play.</content>
public sealed partial class References
{
    public Descriptions<AudioView> AudioViews => field ??= Keyed<AudioView>("audio_views");

    public Descriptions<ContentView> ContentViews => field ??= Keyed<ContentView>("content_view");

    public Descriptions<FxView> FxViews => field ??= Keyed<FxView>("fx_views");

    public Descriptions<MaterialViewDescription> MaterialViews => field ??= Keyed<MaterialViewDescription>("material_views");

    public Descriptions<AnimationView> AnimationViews => field ??= Keyed<AnimationView>("animation_views");

    public Descriptions<EmotionView> EmotionViews => field ??= Keyed<EmotionView>("emotion_views");
}
