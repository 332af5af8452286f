/*
 * Lays out the club as a single plan: floor, furniture, decorations and the barman with his round.
 * Straight rows of furniture are generated with Steps, while single pieces are listed by hand. The
 * parts depend on each other only through their coordinates, so moving the bar means changing its
 * bollards, its stools and the barman's points together. All furniture is in one batch, so the
 * travel screen's bar stands at 0.9 until the whole of it has been waited for.
 */
using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The club: a stage, a dance floor, lounges, and a bar with its barman.</summary>
public sealed class Club : LocationScene
{
    /// <summary>
    /// Every ground range is open, so overlaps do no harm and their order does not matter. The
    /// narrow strips from x 11 to 27 are the only ones listed between the microphones' floor, x 0
    /// to 12, and the hall from x 28; leaving out x = 17 would part them. In a row, Steps(22, 82,
    /// 5) gives 13 cupboards, but an end of 80 would stop at 77. The digit before the number keeps
    /// IDs apart where rows repeat it: x = 88 gives CupboardClub1_388 and CupboardClub1_488.
    /// </summary>
    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Club"),
        View = new(13.44346f, 4),
        Origin = new(20.71f, 14.589f),
        Grid = (147, 223),
        Ground =
        [
            Open(23, 0, 95, 55), Open(28, 64, 86, 205), Open(88, 56, 138, 94), Open(87, 104, 112, 112), Open(97, 102, 112, 102),
            Open(107, 100, 112, 101), Open(113, 95, 153, 154), Open(88, 117, 112, 154), Open(26, 148, 27, 162), Open(25, 148, 25, 160),
            Open(24, 147, 24, 159), Open(21, 146, 23, 159), Open(20, 146, 20, 158), Open(19, 145, 19, 157), Open(17, 143, 17, 156),
            Open(0, 110, 12, 188), Open(18, 144, 18, 156), Open(11, 134, 14, 166), Open(12, 136, 16, 164),
        ],
        Furniture =
        [
            new(Progress: 0.9,
            [
                .. Steps(22, 82, 5).Select(x => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_1{x}", x, 56, Turned)),
                .. Steps(56, 91, 5).Select(y => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_2{y}", 87, y)),
                .. Steps(88, 108, 5).Select(x => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_3{x}", x, 95, Turned)),
                .. Steps(88, 108, 5).Select(x => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_4{x}", x, 116, Turned)),
                .. Steps(116, 151, 5).Select(y => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_5{y}", 87, y)),
                .. Steps(88, 143, 5).Select(x => Solid("Cupboard", "CupboardClub1", $"CupboardClub1_6{x}", x, 155, Turned)),
                Solid("Cupboard", "CupboardClub2", "CupboardClub2_2", 37, 133),
                Solid("Cupboard", "CupboardClub2", "CupboardClub2_3", 82, 133),
                Solid("Cupboard", "CupboardClub2", "CupboardClub2_4", 37, 198),
                Solid("Cupboard", "CupboardClub2", "CupboardClub2_5", 83, 199),
                Usable("Sofa", "Sofa27", "Sofa27_1", 28, 15),
                Usable("Sofa", "Sofa27", "Sofa27_2", 33, 10, Turned),
                Usable("Sofa", "Sofa27", "Sofa27_3", 28, 34, Turned),
                Usable("Sofa", "Sofa27", "Sofa27_4", 48, 35, Turned),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_1", 29, 11),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_2", 28, 25),
                Solid("Full_Table", "Full_Table27", "Full_Table27_1", 38, 20, Turned),
                Solid("Full_Table", "Full_Table27", "Full_Table27_2", 50, 41, Turned),
                Solid("Full_Table", "Full_Table27", "Full_Table27_3", 30, 41, Turned),
                Usable("Sofa", "Sofa27", "Sofa27_5", 88, 70),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_3", 88, 67),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_4", 88, 80),
                Solid("Full_Table", "Full_Table27", "Full_Table27_4", 95, 72),
                Usable("Sofa", "Sofa27", "Sofa27_6", 102, 118, Turned),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_5", 98, 118),
                Solid("Full_Table", "Full_Table27", "Full_Table27_5", 104, 125, Turned),
                Usable("Sofa", "Sofa27", "Sofa27_7", 89, 133),
                Solid("Cupboard", "CupboardClub3", "CupboardClub3_6", 89, 129),
                Solid("Full_Table", "Full_Table27", "Full_Table27_6", 96, 135),
                Usable("Microphone", "Microphone1", "Microphone1_1", 10, 143),
                Usable("Microphone", "Microphone1", "Microphone1_2", 10, 156),
                Solid("Cupboard", "CupboardClub4", "CupboardClub4_1", 42, 88),
                .. Steps(33, 63, 5).Select(x => Solid("Bollard", "BollardClub2", $"BollardClub2_1{x}", x, 113)),
                .. Steps(78, 108, 5).Select(y => Solid("Bollard", "BollardClub2", $"BollardClub2_2{y}", 68, y, Turned)),
                .. Steps(88, 108, 5).Select(y => Solid("Bollard", "BollardClub4", $"BollardClub4_1{y}", 28, y, Turned)),
                .. Steps(43, 63, 5).Select(x => Solid("Bollard", "BollardClub4", $"BollardClub4_2{x}", x, 73)),
                Solid("Bollard", "BollardClub1", "BollardClub1_1", 68, 113),
                Solid("Bollard", "BollardClub3", "BollardClub3_1", 68, 73, Turned),
                Solid("Bollard", "BollardClub3", "BollardClub3_2", 28, 113),
                .. Steps(34, 64, 10).Select(x => Usable("Stool", "StoolClub1", $"StoolClub1_1{x}", x, 119)),
                .. Steps(79, 109, 10).Select(y => Usable("Stool", "StoolClub1", $"StoolClub1_2{y}", 74, y, Turned)),
            ]),
        ],
        Decorations =
        [
            new("MetallConstruction", "MetallConstruction", "MetallConstructionAtlas", "MetallConstruction.png", new(4.38f, 5.32f))
            {
                // Only this picture is shrunk and put on the Overhead layer; clubPart after it
                // sets neither and keeps the defaults of Decoration.
                Scale = new(0.572f), Layer = Decoration.Overhead,
            },
            new("clubPart", "ClubPart", "ClubPartAtlas", "ClubPart.png", new(13.495f, 11.785f)),
        ],
        Characters =
        [
            new("Barman", "NPCQuest", 63, 82,
                "Skin GenM_GenF_Skin2, Hair GenM_Hair32, Eye GenM_GenF_Eye23, Mouth GenM_GenF_Mouth15, Shoes GenM_Shoes33, " +
                "Top GenM_Top34, Pants GenM_Pants31")
            {
                // The points stay inside the bar, whose bollards run along x 28 and 68 and along y
                // 73 and 113. From (37, 111) to (65, 110) he passes the stools at y 119, and from
                // there to (65, 79) those at x 74. A point beyond the bollards would lead him out
                // among the guests.
                Round = [new(37, 111), new(65, 110), new(65, 79)],
            },
        ],
    };
}
