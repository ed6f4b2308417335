/*
 * Defines which columns a row has under each format id, and in which format an event is written.
 * The writer finds its header by event name, the reader by the id at the start of a row. Rows
 * carry values without names, so the order and number of columns under an id must not change while
 * packs in it are around. All formats but c1 and the Steam one are cut from the current list by
 * position. Static fields are initialized from top to bottom, so each has to stand below those it
 * uses.
 */
using Murvel.Shared.Csv;

namespace Murvel.Shared.Network.Analytics;

/// <summary>
/// The formats of analytics rows, each a CSV header that begins with the format's id. Old ones stay, so that packs in them can
/// still be read.
/// </summary>
public static class ClientToEtlMeta
{
    public const string CurrentFormatMurvel = "c10";
    public const string CurrentFormatBrk = "c9";
    public const string CurrentFormatBrkSteam = "brk_steam_1";

    /// <summary>
    /// Gives the names value_1 to value_220; with the id a row has 221 texts.
    /// </summary>
    private const int SteamColumns = 220;

    /// <summary>
    /// These 59 columns have an order of their own, with sys_memory before platform, so they can't
    /// be cut from the current list.
    /// </summary>
    private const string FirstColumns =
        "event_time,customer_user_id,event_name,app_id,sys_memory,platform,resolution,ppi,build_number,device_id," +
        "mod_a,user_mod,reg_dt,session_id,ab_tests,ab_variations,number_of_purchases,is_payer,actual_time," +
        "social_id,level,in_game_time,vip_active,horse_completed,bridge_repared,snow_passage_cleared,hard,gold," +
        "days_since_install,is_female,area,energy_run,energy_horse,damage,defence,attack_speed,spirit,is_ecpm," +
        "past_quest_29,alliance_id,is_alliance_leader,area_guid,round,wave,resource,count,source,sub_source," +
        "durability_in,blueprint_level,via,wheel_id,item,building_level,amount,exp_earned,is_lvl_achieved,place," +
        "sub_place";

    /// <summary>
    /// Older formats are slices of these 97 columns. Inserting or moving a name can therefore
    /// change them too, and even a name added at the end shifts c7 and c8, which count from there.
    /// </summary>
    private const string CurrentColumns =
        "event_time,customer_user_id,event_name,app_id,platform,app_name,app_version,country_code,city,ip,region," +
        "state,language,os_version,sdk_version,bundle_id,device_category,sys_memory,store_id,resolution,ppi," +
        "build_number,device_id,mod_a,user_mod,reg_dt,session_id,ab_tests,ab_variations,number_of_purchases," +
        "is_payer,actual_time,social_id,level,in_game_time,vip_active,horse_completed,bridge_repared," +
        "snow_passage_cleared,hard,gold,days_since_install,is_female,area,energy_run,energy_horse,damage,defence," +
        "attack_speed,spirit,is_ecpm,past_quest_29,alliance_id,is_alliance_leader,area_guid,round,wave,resource," +
        "count,source,sub_source,durability_in,blueprint_level,via,wheel_id,item,building_level,amount,exp_earned," +
        "is_lvl_achieved,place,sub_place,energy_type,area_from,area_to,speedup_midway,time_between_locs," +
        "active_quest_id,result,blueprint_type,workbench_level,item_type,status,durability_out,game_event_guid," +
        "pets_count,active_pets_count,pet_id,pet_level,pet_type,pet_gender,pet_perks,hit_point_lost," +
        "pet_hit_point_lost,event_number,sub_via,division";

    private static readonly string[] Columns = CsvRecord.SplitCsvRow(CurrentColumns);
    /// <summary>
    /// Index 85. Without that name IndexOf would give -1, and the slice below would throw and keep
    /// the class from being initialized.
    /// </summary>
    private static readonly int FirstPetColumn = Array.IndexOf(Columns, "pets_count");
    /// <summary>
    /// Index 94, so the block left out is nine columns long, from pets_count to pet_hit_point_lost.
    /// </summary>
    private static readonly int AfterPetColumns = Array.IndexOf(Columns, "event_number");
    /// <summary>
    /// The 85 columns before the block and the 3 behind it make 88.
    /// </summary>
    private static readonly string[] ColumnsWithoutPets = [.. Columns[..FirstPetColumn], .. Columns[AfterPetColumns..]];

    /// <summary>
    /// Counts here leave out the id. c8 has 96 columns, all but division, and c7 has 87. c5 ends
    /// with pet_hit_point_lost, c4 with game_event_guid, c3 with durability_out and c2 with
    /// sub_place. The space in the last name of c6 is part of the name, so unpacked rows have that
    /// value under a key with the space.
    /// </summary>
    public static readonly CsvDescriptor Formats = new(
    [
        Header(CurrentFormatMurvel, Columns),
        Header(CurrentFormatBrk, ColumnsWithoutPets),
        Header("c8", Columns[..^1]),
        Header("c7", ColumnsWithoutPets[..^1]),
        Header("c6", [.. Columns[..85], " event_number"]),
        Header("c5", Columns[..94]),
        Header("c4", Columns[..85]),
        Header("c3", Columns[..84]),
        Header("c2", Columns[..72]),
        Header("c1", CsvRecord.SplitCsvRow(FirstColumns)),
        Header(CurrentFormatBrkSteam, Enumerable.Range(1, SteamColumns).Select(number => $"value_{number}")),
    ]);

    /// <summary>The events that go to the game's own collector, with the format of their rows.</summary>
    public static readonly IReadOnlyDictionary<string, CsvHeader> EventToFormatLookup = new Dictionary<string, CsvHeader>
    {
        ["resources_gained"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["resources_spend"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["wb_production"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["experience_gained"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["energy_spent"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["quests_dialog_closed"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["blueprint_gained"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["equip"] = Formats.GetHeaderOf(CurrentFormatBrk),
        ["murvel_status"] = Formats.GetHeaderOf(CurrentFormatMurvel),
        ["murvel_gained"] = Formats.GetHeaderOf(CurrentFormatMurvel),
    };

    /// <summary>
    /// Puts the id at index 0, which is why the column loops of ClientToEtlBuffer start at 1.
    /// </summary>
    private static CsvHeader Header(string id, IEnumerable<string> columns) => new([id, .. columns]);
}
