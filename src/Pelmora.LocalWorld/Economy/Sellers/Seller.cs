namespace Pelmora.LocalWorld;

/// <summary>A few kinds of goods that belong together. Selling another kind is one more method; null refuses the order.</summary>
internal abstract class Seller;
