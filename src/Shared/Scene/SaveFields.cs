using System.Buffers.Binary;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Tarvik;

/// <summary>
/// Goes through the fields of a save file one after the other, either writing them or reading them, so that one list of
/// fields serves both. A field that is missing or holds a value that cannot be keeps the value that it had.
/// </summary>
public ref struct SaveFields
{
    private readonly Span<byte> bytes;
    private readonly bool isWriting;
    private int at;
    private bool isPartSound = true;

    private SaveFields(Span<byte> bytes, bool isWriting)
    {
        this.bytes = bytes;
        this.isWriting = isWriting;
    }

    /// <summary>
    /// The first field of each part that was missing or held what it can't hold, with both, and what that costs; null if all is well.
    /// </summary>
    public string? Fault { get; private set; }

    /// <summary>Every field was there, with a value that it can have.</summary>
    public readonly bool IsSound => Fault == null;

    /// <summary>The same for the fields since the last call: a file may be sound in one part and damaged in another.</summary>
    /// <param name="loss">What a damaged part costs the player.</param>
    public bool EndPart(string? loss = null)
    {
        bool wasSound = isPartSound;
        if (!wasSound && loss != null) Fault += $" {loss}";
        isPartSound = true;
        return wasSound;
    }

    /// <summary>The file is shorter than its fields.</summary>
    public bool IsCut { get; private set; }

    public static SaveFields Reading(byte[] file) => new(file, false);

    public static SaveFields Writing(Span<byte> file) => new(file, true);

    public void Version(ref ushort value)
    {
        var field = Next(2, "the version");
        if (isWriting) BinaryPrimitives.WriteUInt16LittleEndian(field, value);
    }

    public void Int(ref int value, int least, int most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        var field = Next(4, name);
        if (isWriting) BinaryPrimitives.WriteInt32LittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, BinaryPrimitives.ReadInt32LittleEndian(field), least, most, name);
    }

    public void Float(ref float value, float least, float most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        var field = Next(4, name);
        if (isWriting) BinaryPrimitives.WriteSingleLittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, BinaryPrimitives.ReadSingleLittleEndian(field), least, most, name);
    }

    public void Byte(ref byte value, byte most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        var field = Next(1, name);
        if (isWriting) field[0] = value;
        else if (field.Length > 0) Take(ref value, field[0], byte.MinValue, most, name);
    }

    /// <summary>A number of eight bytes.</summary>
    public void Double(ref float value, float least, float most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        var field = Next(8, name);
        if (isWriting) BinaryPrimitives.WriteDoubleLittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, (float)BinaryPrimitives.ReadDoubleLittleEndian(field), least, most, name);
    }

    /// <summary>A small number that has four bytes in the file; the upper ones don't count.</summary>
    public void WideByte(ref byte value, byte most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        int wide = value;
        Int(ref wide, int.MinValue, int.MaxValue, name);
        if (!isWriting && !IsCut) Take(ref value, (byte)wide, byte.MinValue, most, name);
    }

    public void WideShort(ref short value, short least, short most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        int wide = value;
        Int(ref wide, int.MinValue, int.MaxValue, name);
        if (!isWriting && !IsCut) Take(ref value, (short)wide, least, most, name);
    }

    /// <summary>Yes is 1, all else is no.</summary>
    public void WideFlag(ref bool value, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        int wide = value ? 1 : 0;
        Int(ref wide, int.MinValue, int.MaxValue, name);
        if (!isWriting && !IsCut) value = wide == 1;
    }

    /// <summary>Letters of a name; whatever the game's fonts lack becomes a blank.</summary>
    public void Letters(byte[] letters)
    {
        var field = Next(letters.Length, "a name");
        if (isWriting) letters.CopyTo(field);
        for (int i = 0; !isWriting && i < field.Length; i++) letters[i] = field[i] is >= 32 and < 128 ? field[i] : (byte)' ';
    }

    private void Take<T>(ref T value, T found, T least, T most, string name) where T : IComparable<T>
    {
        // A number that isn't one compares below everything.
        if (found.CompareTo(least) >= 0 && found.CompareTo(most) <= 0) value = found;
        else Refuse(name, string.Create(CultureInfo.InvariantCulture, $"is {found}, not {least} to {most}"));
    }

    /// <summary>For a field that is bounded by another one.</summary>
    public void CheckFilled(float value, float room, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        if (value > room) Refuse(name, string.Create(CultureInfo.InvariantCulture, $"is {value}, where there is only room for {room}"));
    }

    /// <param name="name">The field as the list of fields has it.</param>
    public void Refuse(string name, string fault)
    {
        if (isPartSound) Fault = $"{(Fault == null ? "" : $"{Fault} ")}{name[(name.IndexOf('.') + 1)..]} {fault}.";
        isPartSound = false;
    }

    /// <summary>The bytes of the next field, or none if the file ends within it.</summary>
    private Span<byte> Next(int length, string name)
    {
        if (IsCut || at + length > bytes.Length)
        {
            // What follows is missing as well, which needs no telling.
            if (IsCut) isPartSound = false;
            else Refuse(name, $"is missing, the file ends after {bytes.Length} bytes");
            IsCut = true;
            return [];
        }
        at += length;
        return bytes.Slice(at - length, length);
    }
}
