/*
 * Declares the tables of audio, effects, materials, animations and other views. They are built on
 * the first read and kept, and the load reads them all by reflection.
 */
using Murvel.Model.Interface;

namespace Murvel.Model.Core;

/// <content>What rules name when they have something to show or play.</content>
public sealed partial class References
{
    public Descriptions<AudioView> AudioViews => field ??= CreateDescriptions<AudioView>("audio_views");

    /// <summary>
    /// The key is singular, unlike those of the neighbouring tables.
    /// </summary>
    public Descriptions<ContentView> ContentViews => field ??= CreateDescriptions<ContentView>("content_view");

    public Descriptions<FxView> FxViews => field ??= CreateDescriptions<FxView>("fx_views");

    public Descriptions<MaterialViewDescription> MaterialViews => field ??= CreateDescriptions<MaterialViewDescription>("material_views");

    public Descriptions<AnimationView> AnimationViews => field ??= CreateDescriptions<AnimationView>("animation_views");

    public Descriptions<EmotionView> EmotionViews => field ??= CreateDescriptions<EmotionView>("emotion_views");
}
