/*
 * Supplies design tables as one constant text, with no methods and no state, so nothing takes
 * effect until a caller reads the text and applies it. The tables are tied together by ids alone:
 * a pack names its slot, a slot names its tab, and an offer shares its key with the pack it shows,
 * as sample_conditions does. An id has to change in all its places at once, because the compiler
 * checks none of them. The tab's id stands both in the constant Tab and as a key inside the text,
 * and the two must stay equal.
 */
namespace Murvel.Worlds;

/// <summary>
/// Goods, offers, errands and web pages of the kinds that the design data knows and this island has no use for, as a fixture: a tab of samples in the
/// shop, two offers that look at everything, and an errand, on the board at home, with all that an errand may ask and give.
/// </summary>
public static class BackroomDesign
{
    /// <summary>The tab of the samples.</summary>
    public const string Tab = "samples";

    /// <summary>
    /// The raw string isn't interpolated, so "${n}" and "$for" stay as text for whoever reads the
    /// tables, and that reader must also accept comments and trailing commas, which strict JSON
    /// forbids. Lines may not be indented less than the closing quotes, or compilation fails.
    /// Ranges include both ends: slot n = 1 goes to last_rack with a priority_q95_98 of 17 - 1 =
    /// 16, while n = 16 goes to samples with 1. The quest subjects pick wishes[n - 1], so 1..6 uses
    /// indexes 0 to 5, and a longer range needs more wishes.
    /// </summary>
    public const string Tables = """
        {
          "ab_variations": { "everybody": { "salt": "samples", "server": true, "groups": [{ "$for": { "n": "0..99" }, "$value": "${n}" }], "exit_policy": "free" } },

          "locations": {
            // The floor of the ring drifts, as that of a raft would, and grass grows on it by chance.
            // Its builder has a tab of its own.
            "mur_loc_special_ring__v10": { "TerrainScrollSpeed": [0, 0, -0.4], "terrain_mix_map_generation": 0, "builder_enabled": true, "custom_builder_tag": "raft" },
            // The arena stands on hills from a picture, on rock that is painted by its slope and by another picture.
            "mur_loc_special_arena__v10": {
              "terrain_type": 2, "terrain_height_map_generation": 3, "custom_height_map_path": "tex/noise(seed=3, size=128, cells=6, layers=2)",
              "TerrainHeight": 3, "TerrainHeightSamplingOffset": -1.5,
              "terrain_mix_map_generation": 2, "custom_splat_map_path": "tex/noise(seed=5, size=128, cells=9, layers=2)",
            },
          },

          "builder_tabs": { "raft": { "name": "builder_tab_building", "icon": "icon/crate", "custom_builder_tag": "raft", "color": "7FD8FF" } },
          // Whoever builds does it alone.
          "work_tasks": { "construct": { "behaviour": { "interrupt_by_player_activity": true } } },
          // A store would ask money for a full feeder.
          "workbench_system": {
            "fill_feeder_in_app_button": [
              { "workbench_type": "mur_building_workshop_feeder", "recipe_id": "mur_consumable_primary_berry_1_feed", "transaction_id": "murvel_small_a" },
            ],
          },
          // It takes the place of another on the wheel.
          "emotion_views": { "rude": { "button_index": -1 }, "sad_of_pet": { "button_index": 4 } },
          // What isn't bought lies in the postbox at the fair.
          "shop_v2_inbox": { "separate_inbox": true },
          // On the clan's grounds the contest's board counts down.
          "clan_pvp": {
            "challenge": { "start_ts": 4000000000 },
            "assault": { "player_spawn_entrance_slot_id": "gate" }, "counter_attack": { "timer_format": "ui_raid_open_for" },
            "safe_steal": { "header": "clan_safe_of_hq", "header_icon": "icon/safe_box", "description": "clan_safe_of_gold_mine", "description_icon": "icon/safe_box" },
          },

          "shop_v2_tabs": {
            "last_rack": { "name": "shop_tonics_name" },
            "samples": { "name": "shop_tab_specials", "icon": "icon/star", "banner": "limited", "expire_ts": 4000000000 },
            // Takes over when the last rack is sold.
            "spares": { "name": "shop_tab_supplies", "icon": "icon/crate", "banner": "bonus", "hidden_when_other_tab_visible": "last_rack", "type": "vip" },
          },
          // Nobody but customers sees a tab for VIPs, so here everybody is one.
          "quantiles": { "q0": { "paid": true } },
          "shop_v2_slots": {
            "sample_${n}": {
              "$for": { "n": "1..16" },
              "tab_id": "${n == 1 ? 'last_rack' : 'samples'}", "section_id": "offers", "update_after_sold": true,
              "priority_q0_1": "${n}", "priority_q50_70_80": "${n}", "priority_q95_98": "${17 - n}",
            },
            // For what the offer server thinks of.
            "sample_personal": { "tab_id": "samples", "section_id": "offers", "manage_type": "personal" },
            "spare": { "tab_id": "spares", "section_id": "stores" },
          },
          "shop_v2_discount_tables": { "falling": { "digits": [0, 1, 2, 3, 4, 5, 6, 7, 8, 9], "tier": { "1": { "discounts": [40, 20, 10] } } } },
          "shop_v2_packs": {
            "spare": {
              "$with": "shop_single", "slot_id": "spare", "name": "shop_tonics_name", "basket_ids": ["tonics_1"],
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // Only for whoever hasn't seen the tab yet.
            "sample_first_sight": {
              "$with": "shop_single", "slot_id": "sample_1", "name": "shop_tonics_name", "basket_ids": ["tonics_1"], "limit": 1,
              "first_sight": true, "view": { "ignore_new_badge": true }, "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // The discount shrinks with each sale.
            "sample_discount": {
              "$with": "shop_single", "slot_id": "sample_2", "name": "shop_murdice_name", "basket_ids": ["murdice_1"],
              "discount_table_id": "falling", "show_discount_sign": true, "positive_discount_text": "shop_discount_off", "discount_sticker_color": "green",
              "quantiles": ["q0"], "server_timer_id": "sample", "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // It shows one basket and gives two.
            "sample_preview": {
              "type": "bundle", "dialog": "bundle", "result_dialog": "purchasecomplete", "slot_id": "sample_3", "name": "shop_kit_name", "dialog_description": "shop_kit_text",
              "icon": "icon/backpack", "purchase_received_icon": "icon/gift", "popup_front_art_in_frame": "icon/backpack",
              "basket_ids": ["tonics_1", "murdice_1"], "preview_basket_ids": ["tonics_1", "tonics_1"], "hide_same_baskets": true, "hide_timer_value_item": true,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // For installations that came by the developers' advert, in all countries but one.
            "sample_newcomers": {
              "$with": "shop_single", "slot_id": "sample_4", "name": "shop_energy_name", "basket_ids": ["energy"],
              "conversion_type": "nonorganic", "ab_variation_id": "everybody", "ab_mediasources": ["developers"], "ab_mediasources_excluded": ["nobody"],
              "countries_excluded": ["AQ"], "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // On the computers of the penguins.
            "sample_penguins": {
              "$with": "shop_single", "slot_id": "sample_4", "name": "shop_energy_name", "basket_ids": ["energy"], "countries": ["AQ"], "platforms": ["iceberg"],
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // Who has never paid sees it from the middle of the story on, once the first sample has gone. It is away while it rests.
            "sample_blocked": {
              "$with": "shop_single", "slot_id": "sample_5", "name": "shop_dna_name", "basket_ids": ["dna_1"], "bp_level_q0_min": 30, "bp_level_q0_max": 60,
              "blocked_by_packs": ["sample_first_sight"], "limit": 1, "cooldown_timer": 60, "cooldown_after_sold_all": true, "remove_when_cooldown": true,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // There for as long as that one rests.
            "sample_meanwhile": {
              "$with": "shop_single", "slot_id": "sample_6", "name": "shop_materials_name", "basket_ids": ["materials_1"], "reuse_expired": true,
              "link_expire_timer_to_cooldown_pack_id": "sample_blocked", "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // The second in its slot.
            "sample_sequel": {
              "$with": "shop_single", "slot_id": "sample_2", "name": "shop_murdice_name", "basket_ids": ["murdice_2"], "min_sold_in_slot_inclusive": 1,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_10" },
            },
            // Free for whoever buys something at the exchange.
            "sample_with_purchase": {
              "type": "firstbuy", "dialog": "firstbuy", "result_dialog": "purchasecomplete", "slot_id": "sample_7", "name": "shop_welcome_name",
              "contains_description": "shop_welcome_text", "icon": "icon/sack", "background_index": 1, "ribbon_text_1": "shop_kit_bonus",
              "ribbon_background": "picture/icon(backdrop_fire)", "pay_with_transaction_on_other_tab": true, "required_tab_id": "bank",
              "check_other_tab_text": "shop_donut_club_button", "track_analytics_as_fbo": true, "analytic_af_content": "sample", "limit": 1,
              "payment": { "type": "free" }, "basket_ids": ["tonics_1", "murdice_1"],
            },
            // The offer server fills it, and the store has the price.
            "sample_from_server": {
              "type": "offer", "dialog": "offer", "slot_id": "sample_8", "name": "shop_personal_offer_name", "icon": "icon/sack", "select_items_on_init": true,
              "use_server_shop_offer": true, "server_shop_offer_id": "sample", "payment": { "type": "stored_transaction" },
            },
            "sample_murvel": {
              "type": "murvelsoffer", "dialog": "offerfullscreen", "result_dialog": "purchasecomplete", "slot_id": "sample_9", "name": "shop_stowaways_name",
              "view": { "show_full_star": true, "show_element_icon": true, "show_fix_teleport": true, "show_shiny": true },
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_100" }, "basket_ids": ["foundling"],
            },
            // Better than its kind.
            "sample_outfit": {
              "$with": "shop_single", "slot_id": "sample_15", "name": "shop_kit_name", "basket_ids": ["sample_outfit"], "payment": { "type": "donut", "coin_id": "spend_coin_soft_100" },
            },
            // What only stores, networks and the web site can sell.
            "sample_reduced": {
              "type": "money", "dialog": "single", "result_dialog": "donut", "slot_id": "sample_10", "name": "shop_donuts_300_name", "icon": "icon/donuts_box",
              "old_price_modifier": 1.5, "track_analytic_as_context_offer": true, "alt_chest_id": "shop/Barrel",
              "payment": { "type": "transaction", "transaction_id": "murvel_small_a" }, "basket_ids": ["donuts_300"],
            },
            "sample_trial": {
              "type": "vip", "dialog": "vip", "slot_id": "sample_11", "name": "shop_vip_monthly_name", "icon": "icon/ticket", "vip_days_text": "shop_vip_month",
              "payment": { "type": "subscription", "subscription_id": "vip_monthly", "is_trial": true },
            },
            "sample_web": {
              "type": "money", "dialog": "single", "result_dialog": "donut", "slot_id": "sample_12", "name": "shop_donuts_300_name", "icon": "icon/donuts_box",
              "payment": { "type": "web_shop", "transaction_id": "murvel_small_a" }, "basket_ids": ["donuts_300"],
            },
            "sample_advert": {
              "type": "money", "dialog": "single", "result_dialog": "donut", "slot_id": "sample_13", "name": "shop_advert_name", "icon": "icon/play",
              "payment": { "type": "server_ads", "ads_placement": "rv_gold_10" }, "basket_ids": ["donuts_5"], "cooldown_timer": 60,
            },

            // A shelf for VIPs.
            "sample_shelf": {
              "$with": "shop_single", "type": "vipshop", "slot_id": "sample_14", "name": "shop_energy_name", "basket_ids": ["energy"],
              "discount": 10, "discount_sticker_color": "violet", "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // Its window shows what the player has learnt so far.
            "sample_experience": {
              "$with": "shop_single", "dialog": "exp", "slot_id": "sample_16", "name": "shop_tonics_name", "basket_ids": ["tonics_1"],
              "discount": 15, "discount_sticker_color": "blue", "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            // For installations that no advert has brought.
            "sample_regulars": {
              "$with": "shop_single", "slot_id": "sample_4", "name": "shop_energy_name", "basket_ids": ["energy"], "conversion_type": "organic",
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" },
            },
            "sample_personal": {
              "type": "offer", "dialog": "offer", "slot_id": "sample_personal", "name": "shop_personal_offer_name", "icon": "icon/sack", "select_items_on_init": true,
              "server_shop_offer_id": "sample", "payment": { "type": "stored_transaction" },
            },

            // For the fifth level of an ability, which costs gold too.
            "sample_mastery": {
              "$with": "shop_on_demand", "type": "offermasterytokenpack", "dialog": "offer", "result_dialog": "quick", "name": "shop_tokens_name", "icon": "icon/paw",
              "payment": { "type": "transaction", "transaction_id": "murvel_small_a" }, "server_pay_items_id": "sample_gold",
            },
            // The pack of tokens says which product of the store it is.
            "sample_mastery_top": {
              "$with": "shop_on_demand", "type": "offermasterytokenpack", "dialog": "offer", "result_dialog": "quick", "name": "shop_tokens_name", "icon": "icon/paw",
              "payment": { "type": "stored_transaction" }, "server_pay_items_id": "sample_gold_top",
            },

            "sample_conditions": {
              "type": "offer", "dialog": "offer", "slot_id": "offers", "name": "shop_offer_stall_name", "offer_view_id": "sample", "icon": "icon/sack", "limit": 1,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" }, "basket_ids": ["tonics_1"],
            },
            "sample_${n}": {
              "$for": { "n": ["rain", "kettle", "oats"] },
              "type": "offer", "dialog": "offer", "slot_id": "offers", "name": "shop_offer_stall_name", "icon": "icon/sack", "limit": 1,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_5" }, "basket_ids": ["tonics_1"],
            },
            "sample_season": {
              "type": "offer", "dialog": "offer", "slot_id": "offers", "name": "shop_season_levels_name", "icon": "icon/sack", "limit": 1, "select_items_on_init": true,
              "payment": { "type": "donut", "coin_id": "spend_coin_soft_100" },
            },
            "sample_cart": {
              "type": "offer", "dialog": "offer", "slot_id": "offers", "name": "shop_offer_stall_name", "icon": "icon/sack", "limit": 1, "select_items_on_init": true,
              "payment": { "type": "stored_transaction" },
            },
          },
          "shop_v2_baskets": {
            "sample_outfit": {
              "items": [
                {
                  "type": "stack", "stack_id": "mur_weapon_melee_sword_1_common", "stats": { "damage": 20 }, "flucts": { "max_durability": 0.1 },
                  "min_tier": 1, "max_tier": 4,
                },
                { "type": "backpack_item", "stack_id": "mur_backpack_3_common", "stats": { "max_durability": 500 }, "flucts": { "max_durability": 0.1 } },
              ],
            },
          },
          "shop_v2_server_pay_items": { "sample_gold${n}": { "$for": { "n": ["", "_top"] }, "wallets": [{ "wallet_amount_id": "gold_${n == '' ? 200 : 900}" }] } },
          "shop_v2_wallet_amounts": { "gold_${n}": { "$for": { "n": [200, 900] }, "wallet_id": "gold", "amount": "${n}" } },
          "mastery_token_packs": {
            "fifth_level": { "shop_pack_id": "sample_mastery", "token_common": 25, "token_rare": 6 },
            "tenth_level": {
              "shop_pack_id": "sample_mastery_top", "transaction_id": "murvel_large_a",
              "token_common": 50, "token_rare": 16, "token_epic": 5, "token_mythic": 2,
            },
          },
          "shop_v2_common": {
            "customization_gold_price": 5, "buy_resource_from_tooltip_pack_id": "pack_energy", "regular_repair_durability_price_table_id": "samples", "aghanim_shop_sdk_key": "developers",
            "show_fbo_on_start_movement_on_global_map": true, "show_fbo_on_load_global_map": true, "show_fbo_global_map_location_id": "home",
          },
          "shop_v2_donut_contexts": { "rename": { "analytics": { "item": "name", "sub_item": "sample", "sub_via": "backroom" } } },
          "shop_v2_building_collections": { "collection_shop_construction_time_price": 0.01 },
          "shop_v2_brackmor_hub": { "enabled_socials": ["developers"], "enabled_country_codes": ["AQ"], "disable_multistore": true, "player_level_to_show_shop_tab": 5 },
          "subscriptions_view": {
            "trial_shop_pack_available_term": "shop_vip_first_name", "trial_shop_pack_unavailable_term": "shop_vip_monthly_name",
            "trial_available_landing_term": "shop_vip_first_button",
          },

          "offers_view": {
            "sample": {
              "dialog_art_id": "icon/gift", "title_localisation_id": "shop_offer_stall_name", "item_desc_localisation_id": "shop_offer_stall_text",
              "backpack_info_label": "shop_section_backpacks",
            },
          },
          "context_offers": {
            // Shown on arriving at home or on the map, to a player in the middle of the story.
            "sample_conditions": {
              "type": "context_offer", "scenes": ["battle"], "offer_timer": { "relative_now": true, "offset": 600 },
              "trigger_when_nothing_on_screen_on_load": true, "trigger_on_enter_global_map": true, "group": "samples",
              "locations": ["home"], "locations_any_for_global_map": true, "payer_quantiles": ["q0"],
              "time_start": { "ts": 1700000000 }, "time_end": { "relative_now": true, "offset": 60 },
              "wallet": { "type": "soft" }, "mastery": { "element_id": "fire", "min_total_ability_levels": 0, "max_total_ability_levels": 99 },
              "quest": { "reward_collected": ["mur_quest_story_t1_voltaskden"] }, "quest_pool": { "retries_not_depleated": ["daily_board_quest_pool"] },
              "health": { "max_percent": 1 },
              "vip": { "vip_id": "global", "vip_active_status": false, "vip_bought_status": false },
            },
            // Lines of the season and some levels.
            "sample_season": {
              "type": "context_offer", "scenes": ["battle"], "offer_timer": { "relative_now": true, "offset": 600 }, "group": "samples",
              "trigger_on_exit_location": true, "vip": { "vip_id": "global", "time_since_last_ts": 60 },
              "canyon_preset_ids": ["preset_common_1", "preset_strong_1_1"],
            },
            // At home in a drizzle, to whoever does without the ticket, and on a clan's grounds without a good kettle.
            "sample_rain": {
              "type": "context_offer", "scenes": ["battle"], "offer_timer": { "relative_now": true, "offset": 600 },
              "trigger_when_nothing_on_screen_on_load": true, "weather": { "location_id": "home", "const_properties": { "weather": "rain" } },
              "vip": { "vip_id": "global", "days_without_vip": 1 }, "pet_pocket": { "element_ids": ["water"] },
              "context_offer_bought_status": { "offer_ids": ["sample_conditions", "sample_season"], "all": true, "bought": false },
            },
            "sample_kettle": {
              "type": "context_offer", "scenes": ["battle"], "offer_timer": { "relative_now": true, "offset": 600 },
              "trigger_when_nothing_on_screen_on_load": true, "locations": ["mur_loc_special_clan_base"], "quest": { "active": "mur_quest_daily_kindling" },
              "clan_building_module_tier": { "building_sub_type": "canteen", "module_sub_type": "clan_kettle", "max_tier": 1 },
            },
            // For riders who have just dismounted, and nobody rides.
            "sample_oats": {
              "type": "oats_offer", "offer_timer": { "relative_now": true, "offset": 600 }, "trigger_on_enter_global_map": true, "group": "samples",
            },
            // Those of the game, more particular.
            "offer_treat_3": { "catch_offer": { "shiny": 0 } },
            "offer_pickaxe": { "gathering_tools": { "stack_tag": "pickaxe_2", "stack_amount": 1 } },
            "offer_seeds": { "collection": { "location_id": "home", "required_count": 2 } },
            "offer_hens": { "shed_feeder": { "building_sub_type": "brk2_building_workshop_shed_chicken" } },
            "offer_dynamite": { "building_ids": ["mur_building_strongbox_1"] },
            // Its test is over, so it never comes.
            "sample_cart": {
              "type": "abandoned_cart_offer", "slot_ids": ["sample_8"], "scenes": ["battle"], "offer_timer": { "relative_now": true, "offset": 600 }, "group": "samples",
              "trigger_when_nothing_on_screen_on_load": true,
            },
          },
          "offer_generators": {
            "battlepass_offer": {
              "sample_season": {
                "battlepass_id": "season_battlepass", "prem_line_ids": ["premium", "elite"], "prem_tiers": [], "level": 5,
                "duration_seconds": 3600, "grace_period_before_bp_end_seconds": 600, "price": 1,
              },
            },
            "collection_shop_discount": { "offer_flat_pack": { "check_idle_behaviour": true } },
            // Once one of its two kinds of material has been brought, and both are still lacking.
            "wagon_offer": {
              "offer_boat": { "choose": 2, "choose_exact": true, "overcap": true, "set_resource": 1, "item2": { "coin_id": "earn_coin_soft_5" } },
            },
            "abandoned_cart_offer": { "sample_cart": { "discount_free": 20, "discount_paid": 10 } },
            "backpack_repair_durability_offer": { "backpack_repair_durability_offer_generator": { "price_table": "samples" } },
          },
          // What a store would ask.
          "backpack_repair_durable_price_table": {
            "samples": [
              {
                "$for": { "pack": "gear_backpacks" },
                "backpack_id": "mur_backpack_${pack.id}", "transaction_id": "murvel_small_a", "discount": 20, "payer_quantiles": ["q0", "q1", "q2"],
              },
            ],
          },
          "regular_repair_durable_price_table": {
            "samples": [
              { "$for": { "weapon": "gear_weapons" }, "stack_id": "mur_weapon_${weapon.id}_3_common", "transaction_id": "murvel_small_a", "payer_quantiles": ["q0", "q1", "q2"] },
            ],
          },
          "worker_pet_presets": {
            "hired_hands": [
              { "level_override": 20, "rank_override": 1, "health_fluct_override": 2, "strength_fluct_override": 2, "required_bp_level_max": 1000, "transaction_id": "murvel_small_a" },
            ],
          },
          "codex_pet_presets": {
            "by_story_level": [
              { "level_override": 20, "rank_override": 3, "health_fluct_override": 2, "strength_fluct_override": 2, "required_bp_level_max": 1000, "transaction_id": "murvel_small_a" },
            ],
          },
          "pet_offer_exclusive_skins": { "murvel_cat_1": {} },

          "quests": {
            "mur_quest_daily_kindling": {
              "icon": "icon/crate", "active_icon": "icon/star", "hint": "errand_done", "chapter_description_override": "chapter_errands_text",
              "subjects": ["mur_quest_daily_kindling_subject_1", { "$for": { "n": "1..6" }, "$value": "sample_${n}" }],
              "auto_complete_price": "spend_coin_soft_5", "listed_period": 3600,
              "take_requirement_id": "past_first_steps", "take_required_resource": "energy", "required_resource": "energy",
              "required_current_global_map_location_id": "home",
              "is_location_locked": true, "fail_if_location_removed": true, "reset_location_when_canceled": true,
              "start_reward_exp": 5, "start_reward_resource": "barber_visited", "start_reward_hint": "errand_done",
              "start_stack_collections": ["mur_loot_supplies_1"],
              "extra_finish_stack_collection": "mur_loot_made_1", "finish_reward_resource": "barber_visited",
              "next_quest_ids": ["sample_hidden", "sample_playernote", "sample_operatorevent"],
            },
            // One that no book lists, a note of the player's own, and one that an operator would have sent.
            "sample_${kind}": {
              "$for": { "kind": ["hidden", "playernote", "operatorevent"] },
              "version": "1.0.0", "category": "${kind}", "chapter_id": "chapter_errands", "icon": "icon/star", "header": "errand_done", "subjects": ["sample_${kind}"],
            },
          },
          "quest_subjects": {
            "mur_quest_daily_kindling_subject_1": { "complete_when_failed": true },
            "sample_${kind}": { "$for": { "kind": ["hidden", "playernote", "operatorevent"] }, "type": "watch_ads", "description": "ui_watch_advert_button" },
            // Particular wishes.
            "sample_${n}": {
              "$for": { "n": "1..6" },
              "$let": {
                "wishes": [
                  { "type": "codex_rank_up", "description": "task_codex", "proto_pet_ids": ["murvel_deer_1"], "pet_rank": 2 },
                  { "type": "get_pet_workers", "description": "task_workers", "work_task_id": "construct" },
                  { "type": "incubator_egg", "description": "step_hatch", "autocomplete_has_in_storage": true },
                  { "type": "interact", "description": "task_craft_gear_2", "furniture_ids": ["mur_building_workshop_universalworkbench_1"] },
                  { "type": "pet_deal_sum_damage", "description": "task_pet_damage", "element_ids": ["fire"], "amount": 100 },
                  { "type": "watch_ads", "description": "ui_watch_advert_button" },
                ],
                "wish": "${wishes[n - 1]}",
              },
              "$with": "wish",
            },
          },
          // What is shown in place of an advert has its price cut, planks mean a tool that somebody has worked on, and a price may be that of a group.
          "server_offer_manager": {
            "server_item_meanings": { "mur_resourse_secondary_plank_1": { "inventory_stack_preset_id": "preset_samples" } },
            "server_price_to_shop_transaction_group": { "workbench_upgrade": "small" },
            "ad_offer_fallbacks": { "context_offers": [{ "context_offer_id": "offer_advert", "discount_shown": true, "discount": 0.2 }] },
          },
          // Gone from the book when all its errands are done, and drawn as a graph.
          "quest_chapters": { "chapter_errands": { "hide_completed": true, "plot_graph": true }, "chapter_1": { "plot_graph": true, "last_quest_id": "$remove" } },
          // The web pages of a publisher: one for each player, to which the settings and the news lead, and a survey to which players are
          // invited at home when they come back.
          "player": { "murvel_hub_domain": "https://example.org", "murvel_hub_link_format": "players?id={0}" },
          "questionnaire": { "sample": { "player_bp_min": 5, "player_bp_max": 80, "link": "https://example.org/survey" } },
          // What only some record could say, and none of the game's does.
          "barsets": { "samples": { "preset": "hourly", "hours": 24, "update_sequential": true } },
          "buildings": {
            // A fence that a store sells, with a square in which to build.
            "mur_building_decor_fence_1": { "shop_pack": { "transaction_id": "murvel_small_a" }, "builder_allowance": { "size": 4 } },
            "mur_building_workshop_shed_chicken_1": { "collection": { "sprite": "icon/egg" } },
            // Nobody on the island keeps horses.
            "${id}": {
              "$for": { "id": ["brk2_building_workshop_mounts_stable_0", "stable"] },
              "type": "${id == 'stable' ? 'decoration' : 'collection'}", "version": "1.0.0", "tier": "${id == 'stable' ? 1 : 0}",
              "root": { "$if": "id != 'stable'", "id": "line_stable", "size_x": 2, "size_z": 2, "max_amount": 1 },
              "view": {
                "name": "ui_mounts_stable_selling_in_horse_title", "description": "ui_mounts_stable_selling_in_horse_desc",
                "prefab": "buildings/building", "sprite": "icon/home", "furniture_sounds": "wood",
              },
              "next_tier_id": "${id == 'stable' ? null : 'stable'}", "show_in_menu": "${id != 'stable'}", "builder_tab_id": "${id == 'stable' ? null : 'building'}",
              "collection": {
                "$if": "id != 'stable'", "upgrade": true, "name": "ui_mounts_stable_selling_in_horse_title", "title_icon": "icon/home",
                "collection_shop": true, "collection_shop_pack_id": "pack_flat_pack_small", "shop_pack": { "order": ["mur_resourse_secondary_plank_1"] },
              },
            },
          },
          "recipes": { "stable": { "type": "Collection", "version": "1.0.0", "ingredients": { "mur_resourse_secondary_plank_1": 10 } } },
          "building_modules": {
            "clan_kettle_1": { "hidden": false, "electricity_consumption": 1, "electricity_priority": 1, "upgrade_description": "clan_kettle_description" },
          },
          "inventory_stack_behaviours": {
            "mur_chart_scrap_1": { "stat": "max_durability" },
            "mur_feed_sack_1": {
              "type": "map_reward", "requirement_id": "past_first_steps", "dialog_header": "mur_feed_sack_1_name", "dialog_description": "mur_feed_sack_1_description",
            },
          },
          // A small chest with a false bottom: nobody sees its last cell but one.
          "inventories": { "mur_chest_10_slots": { "cells": { "8": { "hidden": true } } } },
          "animation_views": { "cave_bow_level": { "stop_action_stance": true } },
          "augmentations": { "mur_augmentation_gauge": { "allow_multiple": true } },
          "achievements": {
            "forager": { "subject": "$remove", "stages": [{ "rank": "gold", "amount": 100, "description": "achievement_forager_stage_1", "subject": "forager" }] },
          },
          "achievements_subjects": { "forager": { "resource_ids": ["mur_resourse_object_fiber_1"] } },
          "inventory_stack_presets": { "preset_samples": { "version": "1.0.0", "stack_id": "mur_tools_axe_2", "stack_amount": 1, "stats": { "max_durability": 50 } } },
          "inventory_stacks": { "mur_tools_axe_1": { "can_reroll_by_ad": true, "injun_technologies": true } },
          // The first day of the calendar has a tool that somebody has worked on, and a page of the Almanac.
          "reward_calendar": {
            "days": {
              "1": {
                "vip": {
                  "rewards": [{ "inventory_stack_preset_id": "preset_samples", "icon": "icon/axe" }, { "battlepass_id": "season_battlepass", "battlepass_levels": 1 }],
                },
              },
            },
          },
          // Seasons turn at dawn, and the elite's own line comes with planks.
          "battlepass_cyclic_variants": {
            "season_${year}_${quarter}": { "$for": { "year": "2026..2099", "quarter": "1..4" }, "start": { "hour": 6 }, "end": { "hour": 6 } },
          },
          "battlepass_cyclics": {
            "season_battlepass": {
              "premium": [
                { "$for": { "line": ["premium", "elite", "both", "premium_bonus"] }, "reward_line_id": "${line}", "shop_pack_id": "pack_season_${line}" },
                { "reward_line_id": "elite_bonus", "shop_pack_id": "pack_season_elite_bonus", "stack_id": "mur_resourse_secondary_plank_1", "stack_amount": 20 },
              ],
            },
          },
          "battlepasses": { "season_battlepass": { "view": { "background": "icon/cloud" } } },
          // The player has trained, rabbits harden with their ranks and learn with their levels, and a tripod passes for a drone.
          "avatars": {
            "player": { "version": "1.0.0", "inventory": "character", "equip": "character_equip", "stats": { "dexterity": 1, "stamina": 1, "water_pressure_resistance": 1 } },
            "mur_avatar_murvel_10_rabbit_1": {
              "rank_stats": { "resistance_percent": 5 }, "stats": { "resistance_pow_level": 1.01 },
              "level_stats": { "health": 5, "resistance": 1, "move_speed": 0.02, "skill_point": 1, "skill_point_recover_speed": 0.1 },
            },
            // It has been in a fight already.
            "mur_avatar_machine_tripod": { "stats": { "health": 40 } },
          },
          "avatar_roles": { "elite": { "version": "1.0.0" } },
          // One of the guests at the fair is from the bank, and off duty.
          "avatars_view": { "player": { "version": "1.0.0", "death_animations": "fall" }, "mur_npc_quince": { "use_controller_tag": "bank_officer" } },
          "cooking_common": { "slots": { "food_1": { "icon": "icon/meat" }, "food_2": { "icon": "icon/bread" }, "drink_1": { "icon": "icon/thirst" } } },
          "avatar_containers": {
            "mur_spawn_field_tripod": [
              {
                "avatar_id": "mur_avatar_machine_tripod", "weight": 1, "set_level": [2], "rank": 1,
                "avatar_view_id": "mur_avatar_machine_drone", "random_id": "pets", "reward_id": "machine_find",
              },
              { "avatar_id": "mur_avatar_machine_tripod", "weight": 1, "set_level": [3], "rank": 1, "requirement_id": "past_first_steps" },
            ],
          },
          // Mud dries in a while, bad air is coughed out, and who is enraged forgets to guard.
          "zone_triggers": {
            "mur_avatar_machine_crawler": { "affect_friends": true }, "mur_avatar_machine_semaphore": { "def_modifier": -0.1 },
            "zone_mud": { "time": 10 }, "zone_bad_air": { "time": 30 },
          },
          "ladder_system": { "min_end_ts_delay": 5 },
          "clan_builder": { "initial_buildings": { "1": { "rotation_index": 2 } } },
          "weapons": {
            "mur_weapon_range_bow_1_common": { "attack_action_scenarios": ["lob"] },
            // A crossbow.
            "mur_weapon_range_bow_2_common": { "view": { "prefab_common_id": "held/crossbow(tier=2)" } },
          },
          "weapon_combo_attacks": { "sword_backhand": { "projectile_scenarios": ["gust"] } },
          "spirit_cave_mob_waves": {
            // Company for strong players who have raised the difficulty by the developers' panel.
            "machines_1_division_1": { "min_player_level": 1, "max_player_level": 99 },
            "machines_2_division_1": { "min_difficulty": 1 },
          },
          "hunt": { "direction_ids": ["errand_done"], "speech_ids": ["errand_done"], "target_name_ids": ["errand_done"], "target_changed_location_id": "errand_done" },
          "navigation_map_entrances": { "coastline_teleport_lee": { "use_entrance_object_as_teleport_entry": true } },
          "top_up_offers": { "stamp_card": { "global_map_prefab_id": "icon/rosette" } },
          "spirit_cave_common": { "quest_pool_id": "letter" },
          "pets_eggs": { "mur_egg_fire_2": { "location_history_ids": ["mur_loc_special_arena"] } },
          // What was collected before the last change can be collected again, and paid lines turn some pages.
          "battlepass_story": {
            "story_battlepass": {
              "collected_levels_progress_index": 1,
              "premium": [
                {
                  "$for": { "tier": "1..4", "line": ["premium", "elite", "both", "premium_bonus", "elite_bonus"] },
                  "tier": "${tier}", "reward_line_id": "${line}", "always_unlock": "${tier == 1}", "shop_pack_id": "pack_story_${line}_${tier}",
                  "battlepass_levels": "${line == 'premium_bonus' ? 2 : line == 'elite_bonus' ? 3 : null}",
                },
              ],
            },
          },
        }
        """;
}
