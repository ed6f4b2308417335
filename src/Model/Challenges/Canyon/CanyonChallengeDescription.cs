/*
 * Holds the rules of the arena: texts, sounds, retry prices, threats and the order of waves. The
 * constructor reads the threats first, then sorts all waves into presets, and at last checks that
 * presets and programmes fit together. Later a season and a player's level select a preset through
 * GetPreset, and GetWave finds a wave in it by an index from 0.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The arena in which waves of creatures come, each harder than the last.</summary>
public sealed class CanyonChallengeDescription
{
    /// <summary>The use target that starts a challenge.</summary>
    public const string AltarTag = "canyon_challenge_altar";

    public CanyonChallengeDescription(RawNode node, References references)
    {
        Location = node.GetId<GlobalMapLocationDescription>("location");
        ActivateHint = node.GetTerm("activate_hint");
        NextWaveHint = node.GetTerm("next_wave_hint");
        RestartHint = node.GetTerm("restart_hint");
        FinishHint = node.GetTerm("finish_hint");
        RetryCount = node.GetInt("retry_count");
        // The four wave sounds are optional: a node without them leaves these properties null, and
        // users have to allow for that.
        WaveMusic = references.AudioViews.GetOptional(node.TryGetNode("wave_music"), "sound_id");
        WaveLoopSound = references.AudioViews.GetOptional(node.TryGetNode("wave_loop_sound"), "sound_id");
        WaveStartSound = references.AudioViews.GetOptional(node.TryGetNode("wave_start_sound"), "sound_id");
        WaveFinishSound = references.AudioViews.GetOptional(node.TryGetNode("wave_finish_sound"), "sound_id");
        RetryPrices = references.ShopV2WalletAmounts.GetAll(node, "retry_prices");
        ActivationAnalyticCounter = references.AnalyticCounters[node.GetString("activation_analytic_counter")];
        FeatureActiveRequirement = references.Requirements[node.GetString("feature_active_requirement_id")].Requirement;
        AltarEntrance = references.NavigationMapEntrances[node.GetNode("altar").GetString("entrance_id")];
        EnemyAvatarRole = references.AvatarRoles[node.GetString("enemy_avatar_role_id")];
        // Has to run before the waves are added, because AddWave checks their threat ids against
        // Threats.
        ReadThreats(node);
        Programmes = [.. node.GetNodeList("programmes").Select(static programme => new CanyonChallengeProgrammeDescription(programme))];
        foreach (var wave in references.CanyonChallengeWaves.Values)
            AddWave(wave);
        // A challenge has no last wave. Past its fixed waves a preset can only go on with repeated
        // ones; without them GetWave would return null there.
        foreach (var preset in Presets.Values)
            node.Require(
                preset.RepeatedWaves.Count > 0, "location", $"the preset '{preset.PresetId}' runs out: no wave of it \"is_repeated\"");
        // Presets exist only once the waves are added, so this check must follow them. The first
        // programme has to reach down to level 0 so that GetPreset finds one for every player.
        node.Require(
            Programmes.Count > 0 && Programmes[0].FromLevel <= 0
            && Programmes.All(programme => programme.PresetIds.Count > 0 && programme.PresetIds.All(Presets.ContainsKey)),
            "programmes", "the first has to begin at level 0, and each needs presets that exist");
    }

    /// <summary>A location of the global map.</summary>
    public string Location { get; }

    public string ActivateHint { get; }
    public string NextWaveHint { get; }
    public string RestartHint { get; }
    public string FinishHint { get; }

    /// <summary>Paid retries in one challenge.</summary>
    public int RetryCount { get; }
    /// <summary>
    /// Indexed by the paid retries already made, up to the last entry: with 3 prices, a player who
    /// has paid 5 times gets index Min(5, 2) = 2. An empty list gives index -1 and so a null price.
    /// </summary>
    public IReadOnlyList<ShopV2WalletAmountDescription> RetryPrices { get; }

    public AudioView? WaveMusic { get; }
    public AudioView? WaveLoopSound { get; }
    public AudioView? WaveStartSound { get; }
    public AudioView? WaveFinishSound { get; }
    public Descriptions<CanyonChallengeThreatDescription> Threats { get; } = [];
    public Dictionary<string, CanyonChallengePresetDescription> Presets { get; } = [];

    /// <summary>By the level from which a player gets them.</summary>
    public IReadOnlyList<CanyonChallengeProgrammeDescription> Programmes { get; }

    public AnalyticCounterDescription ActivationAnalyticCounter { get; }
    public IRequirement FeatureActiveRequirement { get; }

    /// <summary>Where the player arrives while a challenge is on.</summary>
    public NavigationMapEntranceDescription AltarEntrance { get; }

    public AvatarRoleDescription EnemyAvatarRole { get; }

    /// <summary>
    /// Null for an unknown preset. A fixed wave wins over a repeated one: index 4 asks for fixed
    /// wave 5 first, and then, with 3 repeated waves, for the one at 4 % 3 = 1.
    /// </summary>
    public CanyonChallengeWaveDescription? GetWave(string presetId, int waveIndex) =>
        Presets.GetValueOrDefault(presetId)?.GetWave(waveIndex);

    /// <summary>The presets of a player's strength take turns with the seasons.</summary>
    public CanyonChallengePresetDescription GetPreset(long season, int playerLevel)
    {
        // Takes the last match, so the programmes have to be listed by rising level: with starts
        // at 0, 10 and 20, level 15 gets the second. A negative level counts as 0.
        var presets = Programmes.Last(programme => programme.FromLevel <= Math.Max(0, playerLevel)).PresetIds;
        // With 3 presets, season 7 gives index 7 % 3 = 1. The season must not be negative, or the
        // index would be too.
        return Presets[presets[(int)(season % presets.Count)]];
    }

    /// <summary>The last price repeats.</summary>
    public ShopV2WalletAmountDescription? GetRetryPrice(int retry) =>
        RetryPrices.ElementAtOrDefault(Math.Min(retry, RetryPrices.Count - 1));

    private void ReadThreats(RawNode node)
    {
        var ids = node.GetStringList("threat_ids");
        var icons = node.GetAddresses("threat_normal_icons");
        string bossId = node.GetString("boss_threat_id");
        if (icons.Count != ids.Count)
            GameLog.Error("Canyon challenge threat icons count invalid");
        for (int i = 0; i < ids.Count; i++)
        {
            // Ids and icons are paired by position. Surplus icons only log the error above, but an
            // id without an icon stops the loading.
            string icon = icons.ElementAtOrDefault(i) ?? throw new ApplicationException($"References: canyon threat '{ids[i]}' has no icon");
            Threats.Add(ids[i], new(ids[i], icon, ids[i] == bossId));
        }
    }

    private void AddWave(CanyonChallengeWaveDescription wave)
    {
        // An unknown threat is only logged; the wave is still added.
        if (!wave.ThreatIds.TrueForAll(Threats.ContainsKey))
            GameLog.Error($"Canyon challenge threat id invalid for wave {wave.Id}");
        // A preset comes into being with the first wave that names it, so one without waves
        // doesn't exist for the programmes' check.
        if (!Presets.TryGetValue(wave.PresetId, out var preset))
            Presets[wave.PresetId] = preset = new CanyonChallengePresetDescription(wave.PresetId);
        // Two fixed waves of one preset may not share a number, since the preset's dictionary
        // throws on the second.
        preset.AddWave(wave);
    }
}

/// <summary>Something that the window warns of before a wave.</summary>
public sealed record CanyonChallengeThreatDescription(string Id, string NormalIcon, bool IsBossThreat);
