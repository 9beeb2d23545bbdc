namespace SableFen.Game.Store;

/// <summary>The fixed value of every product that the game has ever sold. Written here are those that only earlier versions did.</summary>
internal static class DollarValues
{
    /// <summary>US cents by product id.</summary>
    public static readonly IReadOnlyDictionary<string, int> Cents = new (int Cents, string Endings)[]
    {
        (
            0,
            """
            livinghell2017.p1 livinghell2017.p2 livinghell2017offerskin.p1 livinghell2017offerskin.p2
            livinghell2017skin.p1 livinghell2017skin.p2 specialcashpack.beforecs5.p1 specialcashpack.beforecs5.p2
            """
        ),
        (
            99,
            """
            anniversary2017.p1 calgarystampede2017.p1 dealofthedaypack easter2017.p1 eventformat2.small pileofgold1
            pileofgoldpack.v2 promopack19 promopack19.v2 promopack20 promopack35 recommendpack2.general_j2
            recommendpack2.rambopack recommendpack2.upgrade_j1 recommendpack2.welcomegoldpack
            recommendpack2.wildwestpack toxic2017.p1 weaponpack1m20 weaponpack1m20.v2 weaponpack1m36 weaponpack1m36.v2
            weaponpack1m56 weaponpack1m56.2 weaponpack1r11 weaponpack1r11.v2 weaponpack1r13 weaponpack1r5
            weaponpack1r5.v2
            """
        ),
        (
            199,
            """
            aprilfool2017.p1 christmas2016.p1 halloween2016.p1 mayday2017.p1 memorialday2017.p1 pileofgold2
            recommendpack2.dealoftheday recommendpack2.general_j1 recommendpack2.killerpack
            recommendpack2.starterpack_e recommendpack2.upgrade_j2 songkran weaponpack2m20 weaponpack2m20.v2
            weaponpack2m36 weaponpack2m36.v2 weaponpack2m56 weaponpack2m56.v2 weaponpack2r11 weaponpack2r11.v2
            weaponpack2r13 weaponpack2r5 weaponpack2r5.v2
            """
        ),
        (
            299,
            """
            boostpack.02 combopack0 promopack17 promopack18 psupply recommendpack2.starterpack_b
            recommendpack2.wildwestoffer startpack003 startpack003.v2
            """
        ),
        (
            499,
            """
            anniversary2017.p2 aprilfool2017offerskin.p1 calgarystampede2017.p2 compopack0 easter2017.p2
            eventformat2.normal mayday2017offerskin.p1 memorialday2017offerskin.p1 pdialygold permanentpack5
            pileofgold5 promopack15 promopack16 promopack21 promopack21.v2 promopack22 promopack23 promopack26
            promopack27 recommendpack2.generalpack recommendpack2.smartestchoice recommendpack2.starterpack_c
            recommendpack2.starterpack_d recommendpack2.ultimatebundle_j recommendpack2.upgrade_j4
            specialoffer.form2.small.earlybird specialoffer.freeuser.small.v2 specialoffer.paiduser.small.v2
            specialoffer.small.06.v2 toxic2017.p2 weaponpack5m20 weaponpack5m20.v2 weaponpack5m36 weaponpack5m36.v2
            weaponpack5m56 weaponpack5m56.v2 weaponpack5r11 weaponpack5r11.v2 weaponpack5r13 weaponpack5r13.v2
            weaponpack5r5 weaponpack5r5.v2
            """
        ),
        (
            799,
            """
            aprilfool2017skin.p1 mayday2017skin.p1 memorialday2017skin.p1
            """
        ),
        (
            999,
            """
            2500paymoney aprilfool2017.p2 christmas2016.p2 halloween2016.p2 mayday2017.p2 memorialday2017.p2
            permanentpack10 permanentpack10.v2 recommendpack2.dealoftheday_j recommendpack2.ultimatebundle
            recommendpack2.upgrade_j3 specialoffer.freeuser.normal.v2 starter.krjp
            """
        ),
        (
            1499,
            """
            event.noel2017.gloves eventequipment.glove.halloween
            """
        ),
        (
            1999,
            """
            4800paymoney boostpack.01 christmas2016offerskin.p1 combopack1 permanentpack20 permanentpack20.v2
            promopack24 promopack24.v2 promopack25 promopack28 promopack29 promopack30 promopack31 promopack32
            specialoffer.normal.06.v2 specialoffer.paiduser.normal.v2
            """
        ),
        (
            2499,
            """
            aprilfool2017offerskin.p2 mayday2017offerskin.p2 memorialday2017offerskin.p2
            specialoffer.form2.normal.earlybird
            """
        ),
        (
            3499,
            """
            christmas2016offerskin.p2
            """
        ),
        (
            3999,
            """
            christmas2016skin.p1
            """
        ),
        (
            4999,
            """
            1400paymoney aprilfool2017skin.p2 combopack2 mayday2017skin.p2 memorialday2017skin.p2 permanentpack50
            permanentpack50.v2 promopack33 promopack34
            """
        ),
        (
            6999,
            """
            christmas2016skin.p2
            """
        ),
        (
            9999,
            """
            2500v2paymoney combopack3
            """
        ),
    }
        .SelectMany(
            row => row.Endings.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries),
            (row, ending) => (Catalogue.Prefix + ending, row.Cents)
        )
        .Concat(Catalogue.All.Where(product => product.Cents > 0).Select(product => (product.Id, product.Cents)))
        .ToDictionary();
}
