/*
 * Holds the table that turns the name of a sky into the Sky that lights a room. Each entry passes
 * its tones as one string to the constructor of Sky, which splits it at the spaces, and sets other
 * properties, such as Sun, IsNight or GroundLight, where the default does not fit. Find looks a
 * name up in the table; Day can also be reached directly, without a name and without a null to
 * handle. The static initialisers build the whole table once, and its instances are then shared by
 * everyone who asks for the same name.
 */
namespace Game.Visuals;

/// <summary>
/// The skies that maps can name. Middle and near tones keep away from violet and red, the colours of enemies and their shots.
/// </summary>
public static class Skies
{
    /// <summary>
    /// Must stay above All: static fields are initialised in the order of the text, and All puts
    /// this instance into its entry "day", which would be null if All came first. The tones also
    /// show how Sky reads such a string: 2E7C8C is the top and 6FB5A4 the middle of the sky, and
    /// the other five, from C5DDA6 at the horizon to the shade 2B5664, form the ramp. ToneAt(1.5f)
    /// takes index 1 and mixes 8BBFA7 with 579A92 at a weight of 0.5, while ToneAt(4) stops at
    /// index 3 with a weight of 1 and so reaches the shade.
    /// </summary>
    public static readonly Sky Day = new("2E7C8C 6FB5A4 C5DDA6 8BBFA7 579A92 3B7B80 2B5664") { Sun = new(2.4f, 4.2f) };

    /// <summary>
    /// What an entry leaves out keeps the default of Sky: no Sun, a SunDiameter of 2, a white
    /// GroundLight, no night. SkyGraphic checks IsNight and Sun separately: "aurora" is a night
    /// without a Sun, so it gets stars but no moon, while "moon" gets both. A dot in a name means
    /// nothing to the lookup, so "gulch.noon" inherits nothing from "gulch" and must state its own
    /// values. A repeated name would not fail, since the indexer replaces the earlier entry. A
    /// string with fewer than two tones would throw during static initialisation and make the whole
    /// class unusable.
    /// </summary>
    private static readonly Dictionary<string, Sky> All = new()
    {
        ["day"] = Day,
        ["morning"] = new("2F8496 84C6B6 FAEDB0 B0D6AC 62A896 377C7E 245562") { Sun = new(0.4f, 3.3f), SunDiameter = 2.6f },
        ["blue"] = new("2F78C4 6DB8E8 DDF3F4 ADD8EA 74AFCF 4A86A6 33627E") { Sun = new(-5.6f, 6.6f), SunDiameter = 1.5f },
        ["noon"] = new("3A86B8 86C4D4 F3EBC4 C9D6BC 98B5A8 628E90 40656F") { Sun = new(-3, 7), SunDiameter = 1.6f },
        ["spring"] = new("4FA5C4 A2DAD2 F4F4C8 B9DDAA 7FB891 548F7C 38666A") { Sun = new(5, 6.2f), SunDiameter = 1.7f },
        ["gorge"] = new("2C6F8E 6DB0BE D3EEE0 93C6C4 5A9AA6 3A7288 294F68") { Sun = new(-4.6f, 7), SunDiameter = 1.4f },
        ["pearl"] = new("4A90D0 A4D4F0 FFF4DC C4DCE8 82B0CE 4E84AA 345E84") { Sun = new(-5.4f, 6.4f), SunDiameter = 1.8f },
        ["wood"] = new("4F9A78 A4D48C E8F2A8 9CC886 58986C 316654 1C4040") { Sun = new(0, 5.4f), SunDiameter = 1.8f },
        ["golden"] = new("4F94A6 B4CDA4 FBE6A2 C9CE8C 84AC72 4F8560 335E52") { Sun = new(4.4f, 5.2f), GroundLight = Color.Hex("FFF8E4") },
        ["cave"] = new("1E4650 3A7C78 7CC4A4 54988A 38706E 254C56 182F3E") { Light = Color.Hex("9DFFE0"), GroundLight = Color.Hex("E4F8F2") },
        ["amber"] = new("8A8A72 DDBE84 FFEAB0 DDBF88 AC966E 77705C 4C4E4E") { Sun = new(0, 3), GroundLight = Color.Hex("FFF0D8") },
        ["gulch"] = new("7A6FA8 D3A3A6 F6DDB0 D2ABA4 A37C8A 765674 523D5E") { Sun = new(3.4f, 4.6f), SunDiameter = 2.6f },
        ["gulch.noon"] = new("6C94C4 C4C4C4 FAEAB8 E4C49C C09A84 8E6E74 604C62") { Sun = new(-2, 7), SunDiameter = 1.7f },
        ["gulch.dust"] = new("A8848C E0B494 FAE0A8 E0B890 B88C7C 88646C 5C445A") { Sun = new(-4, 5), SunDiameter = 3.2f },
        ["gulch.sunset"] = new("5A4C8E CC8C94 FFD08C DCA08C A07080 6C4A68 46324F") { Sun = new(0, 3.4f), SunDiameter = 5, GroundLight = Color.Hex("FFECDC") },
        ["gulch.night"] = new("262050 5C4C84 B894A8 94769A 705A82 504068 342A4C") { Sun = new(-4.4f, 6), IsNight = true, GroundLight = Color.Hex("E4D8EC") },
        ["sunset"] = new("3F5F92 D8968A FFD996 D9A888 8A8E8C 4A6874 2E4656") { Sun = new(-3.4f, 3.6f), SunDiameter = 3, GroundLight = Color.Hex("FFE8D8") },
        ["cellar"] = new("173247 28566E 6FB4BC 468896 336A7C 264E64 1B354B") { Light = Color.Hex("BFF6FF"), GroundLight = Color.Hex("D4E8F4") },
        ["evening"] = new("2B5F80 7FAE9E F4DC9C A9BC94 5F9482 386A6C 264A58") { Sun = new(4, 2.4f), SunDiameter = 2.6f, GroundLight = Color.Hex("FFF4E0") },
        ["timber"] = new("2C6C8C 6CB8C4 F0CC88 BC9864 8C6E4A 62483C 3A2E34") { Light = Color.Hex("FFE2A0"), GroundLight = Color.Hex("FFF6EC") },
        ["dusk"] = new("1F4474 4F8CA8 F6CC9A 9CB0AC 5A8A9A 386278 244258") { Sun = new(0, 6.6f), SunDiameter = 1.5f, IsNight = true, GroundLight = Color.Hex("ECF0F8") },
        ["night"] = new("121E46 24467A 5E96B0 407496 2E587C 224062 172B48") { Sun = new(4.8f, 6.2f), IsNight = true, Light = Color.Hex("EAF6FF"), GroundLight = Color.Hex("C4D4F0") },
        ["autumn"] = new("5A8EA0 C4C8A4 FCE2A4 DDBE88 A89A70 6E7460 475250") { Sun = new(-2.6f, 4.6f), SunDiameter = 2.4f, GroundLight = Color.Hex("FFEACC") },
        ["moon"] = new("16255A 35609A 9CC8DC 6A9CBE 46739C 305278 203756") { Sun = new(0, 4.8f), SunDiameter = 5, IsNight = true, Light = Color.Hex("E4F2F8"), GroundLight = Color.Hex("D4E0F8") },
        ["storm"] = new("1C3454 3A7088 C4DCB0 74A8A0 447C88 2E586E 1F3850") { Light = Color.Hex("EAF4FF"), GroundLight = Color.Hex("E0E8F4") },
        ["aurora"] = new("14305C 2A8496 A4ECC0 62B4A8 3E8894 2C5E7A 1E3C5A") { IsNight = true, Light = Color.Hex("D8FFEC"), GroundLight = Color.Hex("E0F0F8") },
        ["frost"] = new("4A78B8 93BFE0 DCEEF5 A8C8E2 739EC6 4F7BA6 35528A") { Sun = new(-4, 6.4f), SunDiameter = 1.7f },
        ["whiteout"] = new("6884A8 9CB4CC CFDFE8 A4BCD2 7C9CBC 587CA0 3E5880") { Light = Color.Hex("F4FBFF") },
        ["alpenglow"] = new("3C5CA0 94A8D8 F4E0E4 A8B8DC 7494C4 4E70A4 344A78") { Sun = new(-3, 6.6f), SunDiameter = 2.2f, GroundLight = Color.Hex("FFF2EA") },
        ["polar"] = new("101E4C 1E5484 A0DCE4 5CA4C4 3C7CA8 2A5888 1A3660") { IsNight = true, Light = Color.Hex("A8FFDC"), GroundLight = Color.Hex("E0F0F8") },
        ["icecave"] = new("16305C 28608E 74BCD8 4E98C0 3876A4 285684 1A3660") { Light = Color.Hex("C8F6FF"), GroundLight = Color.Hex("E4F2FC") },
        ["rain"] = new("34526A 5F8696 A8C6C0 7CA6A2 54847F 386266 264450") { Light = Color.Hex("EAF8F8"), GroundLight = Color.Hex("DCECF0") },
        ["candle"] = new("182A52 2C5482 8CBCC4 669A94 4C7A74 385858 26383F") { Sun = new(0.6f, 5.6f), SunDiameter = 1.4f, IsNight = true, Light = Color.Hex("FFE2A8"), GroundLight = Color.Hex("F4E8DC") },
        ["dawn"] = new("5F7CC0 E8B0BC FFEBB8 F2C8B4 B8A8B8 7A86A8 4E5F86") { Sun = new(0, 3), SunDiameter = 6.4f, Light = Color.Hex("FFE9A8"), GroundLight = Color.Hex("FFF0E8") },
        ["mire"] = new("37507A 7C86AA CFC2C0 969ABB 6B6F9A 4B4F7C 363A62") { Sun = new(3, 5.4f), Light = Color.Hex("F4ECE4") },
        ["spores"] = new("2C4868 5C8C9C C8E4C4 8CB4B0 5E8496 425C7E 2E4060") { Light = Color.Hex("D8FFE4") },
        ["foxfire"] = new("1A2450 34508A 7CC4C8 548CB0 3E6494 2E4474 202C54") { Sun = new(-4, 6.2f), IsNight = true, Light = Color.Hex("C8FFF0") },
        ["ink"] = new("2C3060 6468A4 D4CCE4 9C9CCC 7074AC 4C508A 343868") { Sun = new(0, 5), SunDiameter = 4.4f, IsNight = true, Light = Color.Hex("F0ECFF") },
        ["pollen"] = new("485C88 A0A0B4 F4DCB0 BCB0B0 8484A0 585C84 3C4066") { Sun = new(-2.4f, 3.4f), SunDiameter = 3, Light = Color.Hex("FFF0C8") },
        ["vaults"] = new("3C5566 7E9AA0 D8D2B0 A1B0A9 6E8388 4A5F6B 2E3B4A") { Sun = new(-3, 6), SunDiameter = 1.8f },
        ["vaults.lamplight"] = new("3E4E54 8C9478 EAD49C B8AC80 868468 5A6058 38424A") { Light = Color.Hex("FFE2A0"), GroundLight = Color.Hex("FFF4E4") },
        ["vaults.verdigris"] = new("25505A 58988E C4E4C0 8CBCA8 5A8E88 3C666C 284450") { Light = Color.Hex("D8FFEC") },
        ["vaults.smog"] = new("5A6C74 B4AC94 F6DCA4 C8BC9C 908E84 5E686C 3A4650") { Sun = new(4, 5), SunDiameter = 3.2f },
        ["vaults.night"] = new("16284A 35607C 9CC4C4 6C98A4 4A7488 34546C 223850") { Sun = new(-4.6f, 6.4f), IsNight = true, GroundLight = Color.Hex("DCE4F4") },
        ["lagoon"] = new("2478B4 58B8D0 C0F0E0 8CD2D4 58A4BC 3A7CA0 285A82") { Light = Color.Hex("E8FFFA") },
        ["deep"] = new("143C78 2C74AC 84CCD8 5AA4C4 3C7CA8 2A5A8A 1E406C") { Light = Color.Hex("D0F4FF") },
        ["grotto"] = new("122C52 1F6484 66C4C0 469CA8 30748C 245474 1A3A5A") { Light = Color.Hex("B0FFF0") },
        ["barrow"] = new("1C2252 48589C A4B0DC 6C7AB8 4A5694 343E74 262C58") { Sun = new(4.2f, 6), SunDiameter = 2.4f, IsNight = true, Light = Color.Hex("F0F4FF") },
        ["barrow.moon"] = new("161C4A 3A4C94 8CA4D8 586CB0 3E4C8C 2E386C 222850") { Sun = new(0, 5), SunDiameter = 5.6f, IsNight = true, Light = Color.Hex("94A8DC") },
        ["barrow.fog"] = new("1E3058 467094 A4CCC8 6494A8 406886 2E4A6C 223454") { Sun = new(-4, 6.2f), SunDiameter = 1.8f, IsNight = true, Light = Color.Hex("E4F8EC") },
        ["barrow.crypt"] = new("161C40 30487A 78A4B4 54789C 405A86 2E4068 202A50") { Light = Color.Hex("C8FFD8") },
        ["kelp"] = new("1C6484 3CA4A4 B4ECC4 7CC8AC 4A9C90 2E7478 20525E") { Light = Color.Hex("F0FFD8") },
        ["prism"] = new("2A2560 6B55A8 C7A6E0 9A82C9 6C5AA6 4A3F84 362F69") { Light = Color.Hex("F0E4FF") },
        ["prism.sapphire"] = new("1C2460 3850A4 88B4E4 6084CC 4660AC 384C8C 283468") { Light = Color.Hex("D4F8FF") },
        ["prism.opal"] = new("30306C 6480B4 C4E8E0 90B4CC 6480B0 465690 303870") { Light = Color.Hex("F0FFF4") },
        ["prism.moon"] = new("181844 3C3C88 9C98DC 7070BC 50509C 3A3878 28265A") { Sun = new(-3, 6.2f), SunDiameter = 3, IsNight = true, Light = Color.Hex("E8ECFF") },
        ["prism.ember"] = new("1C1848 443C84 A890C8 7468AC 544A8C 3C3470 2A2454") { Light = Color.Hex("FFDCC8") },
        ["treasury"] = new("0E2848 175A80 74C4C8 4698AC 2F7696 225878 163A58") { Light = Color.Hex("FFE9A8") },
        ["archive"] = new("24406E 6C8CB4 F4D8A8 A8A8B0 7886A0 526280 343F5E") { Sun = new(-4.4f, 6.4f), SunDiameter = 2.4f, IsNight = true, Light = Color.Hex("FFF0C8") },
        ["quarry"] = new("2A4C9C 74AEDC E4FAF4 AED4EA 7AA6D4 527CB4 35528A") { Sun = new(4, 5.6f), SunDiameter = 1.8f, Light = Color.Hex("E4FFFF") },
        ["sunrise"] = new("3A7CA0 E0BCA8 FFE6B0 C4C8AC 74A8A0 458488 2E5E6C") { Sun = new(0, 3.4f), SunDiameter = 3.4f, GroundLight = Color.Hex("FFF4E8") },
    };

    /// <summary>
    /// Returns null for a name that is not in the table, so the caller has to handle a map whose
    /// sky is unknown. The comparison is exact: "Day" with a capital finds nothing, and a name with
    /// a dot does not fall back to the part before it. A null name throws an ArgumentNullException
    /// instead of returning null. The result is the shared instance, not a copy, and "day" yields
    /// the very object in Day. Sharing works because the properties of Sky can be set only during
    /// initialisation; with an ordinary setter, one room could change the sky of another that uses
    /// the same name.
    /// </summary>
    public static Sky? Find(string name) => All.GetValueOrDefault(name);
}
