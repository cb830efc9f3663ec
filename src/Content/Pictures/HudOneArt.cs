/*
 * Draws game one's HUD and menu sprites by matching the sprite's run name in one switch, with its
 * step choosing the character, digit or head within the run. Lettering goes through Captions with
 * a style and a finish, frames and ticks are built on the board as shapes, and heads go to
 * Portraits. Two kinds of text are laid out here instead: stacked lines broken at bars, and the
 * booster word with its streaks. Nothing is kept between calls, and a run that no case knows
 * leaves its board as it came.
 */
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Game one's HUD and menus.</summary>
public static class HudOneArt
{
    /// <summary>Characters of the two text fonts by slot; a blank where no text reaches.</summary>
    private const string Slots = " !\"#$%&'()*+,_-/0123456789:;<=>? ABCDEFGHIJKLMNOPQRSTUVWXYZ[\\]. ~abcdefghijklmnopqrstuvwxyz     ";

    private static readonly TypeStyle Heavy = TypeStyle.Black.Italic;

    /// <summary>
    /// Small captions beside the gauges and counters share this style, so a change here alters
    /// energy, score, gold, bomb and laser texts together.
    /// </summary>
    private static readonly TypeStyle Label = new(0.2f, Spacing: 0.03f);

    public static void Paint(Board board, AtlasSprite s)
    {
        // The guarded case for SPR_SCORE_FONT3 has to stand before the unguarded one, which takes
        // the steps from 10 up.
        switch (s.Run)
        {
            case "SPR_FONT16":
                // The slots follow character code minus 32 (slot 16 is '0', slot 33 is 'A') except
                // for some punctuation: slot 13 is '_', slot 14 '-' and slot 62 '.'. So the
                // character must be looked up, not computed. A blank slot paints nothing.
                if (Slots[s.Step] != ' ') Captions.Character(board, s, Slots[s.Step], new TypeStyle(0.2f), 11, 4, Finishes.Plain);
                break;
            case "SPR_FONT32":
                if (Slots[s.Step] != ' ') Captions.Character(board, s, Slots[s.Step], TypeStyle.Bold, 28, 4, Finishes.Plain);
                break;
            case "SPR_SCORE_FONT1":
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Armour, 26);
                break;
            case "SPR_SCORE_FONT2":
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Treasure);
                break;
            case "SPR_SCORE_FONT3" when s.Step < 10:
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Plain);
                break;
            // Step 10 gives one tick and step 11 two, since the loop runs step minus 9 times. Each
            // further tick stands 4.4 to the right, the first starting at x 2 and the second at
            // 6.4.
            case "SPR_SCORE_FONT3":
                // Minutes end in one tick, seconds in two.
                for (int i = 0; i < s.Step - 9; i++) board.Build(Shape.Points(2 + 4.4f * i, 1.4f, 4.6f + 4.4f * i, 1.4f, 3.8f + 4.4f * i, 7.4f, 1.6f + 4.4f * i, 7.4f), Finishes.Plain(13));
                break;
            case "SPR_HIT":
                // Step 0 stands for one hit, so step 2 reads "3 HITS". Only one digit is made,
                // which holds up to step 8.
                string count = Digit(s.Step + 1).ToString();
                Captions.Write(board, s, count + (s.Step == 0 ? " HIT" : " HITS"), Heavy, Finishes.Signal);
                break;
            case "SPR_GOOD" or "SPR_FANTASTIC" or "SPR_AWESOME" or "SPR_TERRIFIC" or "SPR_EXCELLENT" or "SPR_GROOVY" or "SPR_ROCKIN":
                Captions.Write(board, s, Words.English[s.Run], Heavy, Finishes.Signal);
                break;
            case "SPR_ENERGY" or "SPR_SHIELD" or "SPR_LOCK_ENERGY_SYSTEM" or "SPR_SCORE" or "SPR_TIME":
                Captions.Write(board, s, Words.English[s.Run], Label, Finishes.Armour);
                break;
            case "SPR_GOLD" or "SPR_BOMB":
                Captions.Write(board, s, Words.English[s.Run], Label, Finishes.Treasure);
                break;
            case "SPR_LASER_REFUELING" or "SPR_LASER_READY" or "SPR_MEGALASER_READY":
                Captions.Write(board, s, Words.English[s.Run], Label, Finishes.Plain);
                break;
            case "SPR_LASER_BOX":
                // The game fills 142 by 9 pixels of its middle.
                var frame = Shape.Plate(0.8f, 0.8f, board.Width - 1.6f, board.Height - 1.6f, 4, 2, 4, 2);
                // The box is taken out of the plate before building, so the pixels that the game
                // fills stay empty. Its place and size have to match the game's bar.
                board.Build(frame - Shape.Box(5, 3, 142, 9), Finishes.Plate(0.9f));
                break;
            case "SPR_GOLD_ICON":
                Icons.Coin(board, board.Width / 2, board.Height / 2, board.Width - 1, board.Height - 1.5f);
                break;
            case "SPR_BOMB_ICON":
                Icons.Bomb(board, board.Width / 2, board.Height / 2, board.Width - 1, board.Height - 1);
                break;
            case "SPR_HEROS_TETE":
                // The heavy robot's head carries an aerial and sits low between its guns.
                var head = s.Step == 2
                    ? new Sitting(Cast.Heroes[2], -14, 4, ["TETE"]) { Margin = 1.35f }
                    : new Sitting(Cast.Heroes[s.Step], 0, -10, ["TETE"]) { Margin = 0.85f };
                Portraits.Window(board, head, 0x4AB8E8);
                break;
            case "SPR_BOSS_TETE":
                Portraits.Window(board, Cast.BossesOne[s.Step], 0xE8402E);
                break;
            case "SPR_GO" or "SPR_FIGHT" or "SPR_VERSUS":
                Captions.Write(board, s, Words.English[s.Run], Heavy, size => Finishes.Signal(size).Banner(size));
                break;
            // These texts hold bars and need the stacked layout; Captions.Write would be given the
            // bars as part of the words.
            case "SPR_GAMEOVER":
                Lines(board, Words.English[s.Run], size => Finishes.Signal(size).Banner(size));
                break;
            case "SPR_PREPARE_TO_BATTLE":
                Lines(board, Words.English[s.Run], size => Finishes.Armour(size).Banner(size, Finishes.Orange));
                break;
            case "SPR_CONTINUE":
                Captions.Write(board, s, Words.English[s.Run], Heavy, size => Finishes.Armour(size).Banner(size, Finishes.Orange));
                break;
            case "SPR_TITLE_1" or "SPR_TITLE_2" or "SPR_TITLE_3" or "SPR_TITLE_4":
                Captions.Write(board, s, Words.English[s.Run], TypeStyle.Bold, Finishes.Armour);
                break;
            case "SPR_BOOSTER":
                Booster(board, s);
                break;
            // A five-character run with a digit at its end, such as "SPR_3", shows that digit,
            // taken from the name and not from the step.
            default:
                if (s.Run.Length == 5 && char.IsDigit(s.Run[4]))
                    Captions.Digit(board, s, s.Run[4], TypeStyle.Black, size => Finishes.Signal(size).Banner(size));
                break;
        }
    }

    /// <summary>Several lines of the same height, broken at the bars.</summary>
    private static void Lines(Board board, string text, Func<float, Finish> finish)
    {
        // A text without a bar gives one line that fills the whole height.
        string[] lines = text.Split('|');
        // Short words between long ones get a lower line.
        float[] weight = [.. lines.Select(l => l.Length < 3 ? 0.6f : 1)];
        // Dividing by the sum of the weights makes the lines fill the board exactly. Words of 7, 2
        // and 6 letters weigh 1, 0.6 and 1; on a board 130 high the unit is 50 and the lines are
        // 50, 30 and 50 high.
        float y = 0, unit = board.Height / weight.Sum();
        for (int i = 0; i < lines.Length; i++)
        {
            Captions.Write(board, lines[i], Heavy, finish, 0, y, board.Width, unit * weight[i]);
            y += unit * weight[i];
        }
    }

    /// <summary>The word, torn along by speed.</summary>
    private static void Booster(Board board, AtlasSprite s)
    {
        float w = board.Width, h = board.Height;
        // Seven streaks lie from 0.14 to 0.86 of the height. Their lengths come from noise at
        // fixed places, so they look uneven but are the same each time.
        for (int i = 0; i < 7; i++)
        {
            float y = h * (0.14f + 0.12f * i), reach = 0.24f + 0.2f * Turbulence.Smooth(i * 3.7f, 1, 5);
            var left = Shape.Points(w * (0.5f - reach), y, w * 0.5f, y - 0.9f, w * 0.5f, y + 0.9f);
            // The streak fades in from nothing at the board's edge to full colour a third of the
            // way in; its mirror image does the same from the right.
            board.Fill(left.Move(-w * 0.05f, 0), (x, _) => Ramp.Hex(Finishes.Cyan, Math.Clamp(x / w * 3, 0, 1)));
            board.Fill(left.MirrorX(w / 2).Move(w * 0.05f, 0), (x, _) => Ramp.Hex(Finishes.Cyan, Math.Clamp((1 - x / w) * 3, 0, 1)));
        }
        // The word comes last because it has to cover the streaks' blunt ends, which lie at 0.45
        // and 0.55 of the width.
        Captions.Write(board, Words.English[s.Run], Heavy, size => Finishes.Light(size), w * 0.17f, 0, w * 0.66f, h);
    }

    /// <summary>
    /// Right for 0 to 9 only and not checked: 10 would give ':'.
    /// </summary>
    private static char Digit(int digit) => (char)('0' + digit);
}
