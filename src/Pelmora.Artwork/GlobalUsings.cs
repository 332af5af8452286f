global using Pelmora.Artwork.Painting;
global using SkiaSharp;
